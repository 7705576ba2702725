#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// An animation, as skills, reactions and missions name it.
struct AnimatorTriggerInfo
{
	std::string ParameterName; // the trigger
	int ParameterValue = 0;    // its variant

	std::string ToString() const; // "Animation(Key:Combo Value:2)"

	DESCRIBED(AnimatorTriggerInfo)
};

} // namespace rooftop
