#include "engine/rendering/RenderSettings.h"

#include "base/Context.h"

namespace rooftop {

RenderSettings& RenderSettings::Current() { return Context::Current().Get<RenderSettings>(); }

} // namespace rooftop
