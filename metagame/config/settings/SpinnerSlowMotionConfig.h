#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Time slows down while the player turns the wheel of heroes.
struct SpinnerSlowMotionConfig
{
	float EnableSlowMotionDuration = 0.3f; // seconds
	float ResetSlowMotionDuration = 0.1f;
	float SlowMotionTimeScaleValue = 0.05f;

	DESCRIBED(SpinnerSlowMotionConfig)
};

} // namespace rooftop
