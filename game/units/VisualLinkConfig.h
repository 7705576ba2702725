#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"

namespace rooftop {

struct Material;

// A line between two who belong together.
struct VisualLinkConfig
{
	Curve WidthCurve = {CurveKey{0, 1}, CurveKey{1, 1}}; // two keys: its start and its end
	std::shared_ptr<const rooftop::Material> Material;
	int LineCount = 10;            // points, at least 2
	float Amplitude = 0;           // metres that its middle lies above the straight way
	float StartEffectDuration = 0; // seconds in which it grows, and in which it shrinks again

	DESCRIBED(VisualLinkConfig)
};

} // namespace rooftop
