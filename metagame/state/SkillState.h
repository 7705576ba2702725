#pragma once

#include "base/Describe.h"
#include "base/ids/SkillId.h"

namespace rooftop {

struct SkillState
{
	SkillId Id;
	int Level = 0;

	DESCRIBED(SkillState)
};

} // namespace rooftop
