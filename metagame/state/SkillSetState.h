#pragma once

#include "base/records/Describe.h"
#include "metagame/state/SkillState.h"

namespace rooftop {

// The skills of all heroes and gadgets.
struct SkillSetState
{
	List<Owned<SkillState>> Skills = Empty;
	List<Owned<SkillState>> TemporarySkills = Empty; // lent until the next start

	DESCRIBED(SkillSetState)
};

} // namespace rooftop
