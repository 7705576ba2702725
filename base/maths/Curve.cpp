/*
 * Evaluates authored curves by cubic Hermite interpolation between the two keys around a time.
 */
#include "base/maths/Curve.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

DESCRIBE(CurveKey, Time, Value, InTangent, OutTangent)

float Curve::Evaluate(float time) const
{
	if (IsEmpty())
		return 0;
	// Needs sorted keys. Of several keys at one time the last counts, so the length below isn't 0.
	auto next = std::upper_bound(begin(), end(), time, [](float time, const CurveKey& key) { return time < key.Time; });
	if (next == begin())
		return next->Value;
	const CurveKey& last = *(next - 1);
	if (next == end() || std::isinf(last.OutTangent) || std::isinf(next->InTangent))
		return last.Value;

	// Tangents are slopes per unit of time; the length scales them to this piece.
	float length = next->Time - last.Time;
	float t = (time - last.Time) / length;
	float t2 = t * t;
	float t3 = t2 * t;
	return (2 * t3 - 3 * t2 + 1) * last.Value + (t3 - 2 * t2 + t) * length * last.OutTangent
		+ (3 * t2 - 2 * t3) * next->Value + (t3 - t2) * length * next->InTangent;
}

} // namespace rooftop
