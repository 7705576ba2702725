#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Of skills and reactions.
enum class SkillStatus
{
	Inactive = 0,
	Failed = 1,  // it was interrupted
	Success = 2,
	Running = 3,
};
ENUM(SkillStatus, Inactive, Failed, Success, Running)

} // namespace rooftop
