#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

// Another run speed, in metres a second.
struct SetMaxMovementSpeedPassiveSkillModel final : PassiveSkillModel
{
	float MaxSpeed = 0;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SetMaxMovementSpeedPassiveSkillModel)
};

// Another limit of health. What the unit lacks it goes on lacking, both ways, but nobody dies of it.
struct HealthUpdatePassiveSkillModel final : PassiveSkillModel
{
	int BaseHealth = 400; // the limit afterwards
	int ChangedHealth = 600;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(HealthUpdatePassiveSkillModel)
};

} // namespace rooftop
