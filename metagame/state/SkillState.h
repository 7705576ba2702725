/*
 * Pairs a skill's id with its level, 0 by default.
 */
#pragma once

#include "base/ids/SkillId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct SkillState
{
	SkillId Id;
	int Level = 0;

	DESCRIBED(SkillState)
};

} // namespace rooftop
