#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A skill.
struct SkillId : Id<SkillId>
{
	using Id::Id;
};

} // namespace rooftop
