#pragma once

#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

// A test of a unit that several may share.
struct UnitConditionPreset
{
	Owned<IUnitCondition> Condition;

	DESCRIBED(UnitConditionPreset)
};

} // namespace rooftop
