#pragma once

#include "base/records/Describe.h"
#include "metagame/state/SkillState.h"

namespace rooftop {

// Where older clients kept the skills of a hero or gadget; they stand in SkillSetState now.
struct SkillOwnerState
{
	List<Owned<SkillState>> Skills = Empty;

	DESCRIBED(SkillOwnerState)
};

} // namespace rooftop
