#pragma once

#include "base/ids/SkillId.h"

namespace rooftop {

struct SkillSignal
{
	rooftop::SkillId SkillId;
	int SkillLevel = 0;
};

// The player has a new skill, or it is lent for a mission.
struct CharacterSkillObtainedSignal : SkillSignal {};
struct GadgetSkillObtainedSignal : SkillSignal {};

} // namespace rooftop
