#pragma once

#include "engine/canvas/Graphic.h"

namespace rooftop {

// A line from point to point, in the rectangle's own space.
class Polyline : public Graphic
{
public:
	List<Vector2> Points = Empty;

	DESCRIBED(Polyline)
};

} // namespace rooftop
