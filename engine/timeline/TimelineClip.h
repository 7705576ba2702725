#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A stretch of a track. The clips of other tracks derive from it and add what they show.
struct TimelineClip
{
	double Start = 0; // seconds
	double Duration = 1;
	double EaseIn = 0; // how long it takes to come in, and to go
	double EaseOut = 0;

	double End() const { return Start + Duration; }

	// How much of it counts then: 0 outside, 1 when it is fully there.
	float WeightAt(double time) const;

	DESCRIBED(TimelineClip)
};

} // namespace rooftop
