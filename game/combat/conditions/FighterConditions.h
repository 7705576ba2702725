#pragma once

#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"
#include "studio/maths/Operators.h"

namespace rooftop {

struct WeaponPreset;

// How far a boss has come.
struct UnitHealthStageCondition final : IUnitCondition
{
	LogicOperator UnitStage = LogicOperator::Equal; // compares the boss's stage with `Stage`
	int Stage = 0;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitHealthStageCondition)
};

// The unit holds this kind of weapon, or else none at all.
struct WeaponCondition final : IUnitCondition
{
	bool IsEquipped = true;
	std::shared_ptr<const rooftop::WeaponPreset> WeaponPreset;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(WeaponCondition)
};

} // namespace rooftop
