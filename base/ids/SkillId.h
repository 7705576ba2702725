#pragma once

#include "base/Id.h"

namespace rooftop {

// A skill.
struct SkillId : Id<SkillId>
{
	using Id::Id;
};

} // namespace rooftop
