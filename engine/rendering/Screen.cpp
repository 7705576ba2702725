/*
 * Hands out the current context's screen and works out which part of it nothing covers.
 */
#include "engine/rendering/Screen.h"

#include "base/Context.h"

namespace rooftop {

Screen& Screen::Current() { return Context::Current().Get<Screen>(); }

Rect Screen::SafeArea() const
{
	// 2400 pixels with 80 covered on the left and 40 on the right leave 2280, starting at 80.
	auto width = static_cast<float>(Width - Covered.Left - Covered.Right);
	auto height = static_cast<float>(Height - Covered.Lower - Covered.Upper);
	return {static_cast<float>(Covered.Left), static_cast<float>(Covered.Lower), width, height};
}

} // namespace rooftop
