/*
 * Counts both portrait orientations as vertical, upside down included, and every other value as
 * not vertical.
 */
#pragma once

#include "engine/rendering/Screen.h"

namespace rooftop {

class ScreenOrientationUtility
{
public:
	static bool IsVertical()
	{
		const ScreenOrientation now = Screen::Current().Orientation;
		return now == ScreenOrientation::Portrait || now == ScreenOrientation::PortraitUpsideDown;
	}
};

} // namespace rooftop
