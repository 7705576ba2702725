#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct SkillConfig;

// The skills of one hero, in the order in which they are shown.
struct CharacterSkillSetConfig
{
	rooftop::CharacterId CharacterId;
	List<Owned<SkillConfig>> Skills;

	DESCRIBED(CharacterSkillSetConfig)
};

} // namespace rooftop
