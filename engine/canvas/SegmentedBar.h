#pragma once

#include "engine/canvas/Graphic.h"

namespace rooftop {

// A ring of equal parts, of which the last are missing. Parts can be missing in part.
class SegmentedBar : public Graphic
{
public:
	float SegmentCount = 1;
	float RemovedSegments = 0;

	DESCRIBED(SegmentedBar)
};

} // namespace rooftop
