#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

// Gives the unit another run speed, in metres a second.
struct SetMaxMovementSpeedPassiveSkillModel final : PassiveSkillModel
{
	float MaxSpeed = 0;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SetMaxMovementSpeedPassiveSkillModel)
};

// Changes the unit's limit of health. The health that it has lost stays the same, but nobody dies of that.
struct HealthUpdatePassiveSkillModel final : PassiveSkillModel
{
	int BaseHealth = 400; // the limit afterwards
	int ChangedHealth = 600;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(HealthUpdatePassiveSkillModel)
};

} // namespace rooftop
