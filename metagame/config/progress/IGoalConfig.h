#pragma once

#include "base/Describe.h"

namespace rooftop {

struct IGoalConfig : Polymorphic
{
	~IGoalConfig() override = 0;

	int Target = 0;

	DESCRIBED(IGoalConfig)
};

} // namespace rooftop
