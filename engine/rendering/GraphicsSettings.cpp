/*
 * Hands out the one set of graphics settings that the current context holds.
 */
#include "engine/rendering/GraphicsSettings.h"

#include "base/Context.h"

namespace rooftop {

GraphicsSettings& GraphicsSettings::Current() { return Context::Current().Get<GraphicsSettings>(); }

} // namespace rooftop
