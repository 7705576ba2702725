#pragma once

#include "base/ids/GadgetId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct SkillConfig;

// The skills of one gadget.
struct GadgetSkillSetConfig
{
	rooftop::GadgetId GadgetId;
	List<Owned<SkillConfig>> Skills;

	DESCRIBED(GadgetSkillSetConfig)
};

} // namespace rooftop
