#include "engine/rendering/Screen.h"

#include "base/Context.h"

namespace rooftop {

Screen& Screen::Current() { return Context::Current().Get<Screen>(); }

} // namespace rooftop
