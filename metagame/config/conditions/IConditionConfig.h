#pragma once

#include "base/records/Describe.h"
#include "metagame/core/TagGroups.h"

namespace rooftop {

// An authored question about the current game, which `IConditionService` answers.
struct IConditionConfig : Polymorphic
{
	static constexpr int TagGroup = TagGroups::Conditions;

	DESCRIBED(IConditionConfig)
};

} // namespace rooftop
