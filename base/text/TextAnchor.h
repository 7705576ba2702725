#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Where a text stands within its frame.
enum class TextAnchor
{
	UpperLeft = 0,
	UpperCenter = 1,
	UpperRight = 2,
	MiddleLeft = 3,
	MiddleCenter = 4,
	MiddleRight = 5,
	LowerLeft = 6,
	LowerCenter = 7,
	LowerRight = 8,
};
ENUM(TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
	LowerRight)

} // namespace rooftop
