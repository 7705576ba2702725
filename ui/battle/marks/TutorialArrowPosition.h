#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// On which side of what it points at an arrow stands.
enum class TutorialArrowPosition
{
	Top = 0,
	Bottom = 1,
	Left = 2,
	Right = 3,
	TopLeft = 4,
	TopRight = 5,
	BottomLeft = 6,
	BottomRight = 7,
};

ENUM(TutorialArrowPosition, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight)

} // namespace rooftop
