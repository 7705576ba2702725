#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The screen that a completed mission shows.
enum class CompleteScreenType
{
	None = 0,
	Cases = 1,
	Chests = 2,
	Skills = 3,
	Cash = 4,
	TrySkill = 5,
};
ENUM(CompleteScreenType, None, Cases, Chests, Skills, Cash, TrySkill)

} // namespace rooftop
