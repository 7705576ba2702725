#pragma once

#include "base/maths/Color.h"
#include "base/maths/Curve.h"
#include "base/records/Describe.h"

namespace rooftop {

struct VignetteBlinkConfig
{
	Color ShowColor;
	Color HideColor;
	rooftop::Curve Curve;                // from the one to the other
	float Duration = 0;                  // seconds
	bool InterruptPreviousBlink = false;
	bool ImageAlwaysActive = false;      // also between two blinks
	bool Loop = false;

	DESCRIBED(VignetteBlinkConfig)
};

} // namespace rooftop
