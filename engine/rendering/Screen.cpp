#include "engine/rendering/Screen.h"

#include "base/Context.h"

namespace rooftop {

Screen& Screen::Current() { return Context::Current().Get<Screen>(); }

Rect Screen::SafeArea() const
{
	return {static_cast<float>(Covered.Left), static_cast<float>(Covered.Lower),
		static_cast<float>(Width - Covered.Left - Covered.Right), static_cast<float>(Height - Covered.Lower - Covered.Upper)};
}

} // namespace rooftop
