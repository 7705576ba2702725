#pragma once

#include "base/Describe.h"
#include "base/ids/GadgetId.h"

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
