#pragma once

#include "engine/rendering/Screen.h"

namespace rooftop {

class ScreenOrientationUtility
{
public:
	static bool IsVertical()
	{
		const ScreenOrientation orientation = Screen::Current().Orientation;
		return orientation == ScreenOrientation::Portrait || orientation == ScreenOrientation::PortraitUpsideDown;
	}
};

} // namespace rooftop
