#pragma once

#include "base/maths/Curve.h"

namespace rooftop {

// An asset that wraps one curve, which may repeat.
struct CurveData
{
	rooftop::Curve Curve;
	bool LoopCurve = false;
	float LoopLength = 0;

	// A time past the end of the loop counts from its beginning again; one before 0 doesn't.
	float GetValue(float time) const;

	// The value at a fraction of the loop's length.
	float GetDltValue(float fraction) const { return GetValue(LoopLength * fraction); }

	DESCRIBED(CurveData)
};

struct CurvesData
{
	List<std::shared_ptr<const CurveData>> Curves = Empty;

	DESCRIBED(CurvesData)
};

} // namespace rooftop
