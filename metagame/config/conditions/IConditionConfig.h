#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// An authored question about the current game, which `IConditionService` answers.
struct IConditionConfig : Polymorphic
{
	DESCRIBED(IConditionConfig)
};

} // namespace rooftop
