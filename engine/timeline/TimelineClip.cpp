/*
 * Works out how strongly a clip counts at a time, from its two ramps.
 */
#include "engine/timeline/TimelineClip.h"

#include "base/maths/Maths.h"

namespace rooftop {

DESCRIBE(TimelineClip, Start, Duration, EaseIn, EaseOut)

float TimelineClip::WeightAt(double time) const
{
	if (time < Start || time >= End())
		return 0;
	const double in = EaseIn > 0 ? (time - Start) / EaseIn : 1;
	const double out = EaseOut > 0 ? (End() - time) / EaseOut : 1;
	// The lower ramp wins: with a duration and both eases of 1, the weight peaks at 0.5.
	return Clamp01(static_cast<float>(std::min(in, out)));
}

} // namespace rooftop
