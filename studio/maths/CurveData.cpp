/*
 * Reads a curve, looped if asked: with LoopLength 2, time 5 reads at 1, but time 2 stays 2.
 */
#include "studio/maths/CurveData.h"

#include <cmath>

namespace rooftop {

DESCRIBE(CurveData, Curve, LoopCurve, LoopLength)
DESCRIBE(CurvesData, Curves)

float CurveData::GetValue(float time) const
{
	if (LoopCurve && time > LoopLength)
		time = LoopLength == 0 ? 0 : std::fmod(time, LoopLength);
	return Curve.Evaluate(time);
}

} // namespace rooftop
