#pragma once

#include "base/maths/Vector2.h"

namespace rooftop {

// An upright rectangle from its corner of lowest x and y.
struct Rect
{
	float x = 0;
	float y = 0;
	float width = 0;
	float height = 0;

	// The lower edges belong to it, the upper ones don't, so that neighbours never share a point.
	constexpr bool Contains(Vector2 point) const
	{
		return x <= point.x && point.x < x + width && y <= point.y && point.y < y + height;
	}
};

} // namespace rooftop
