#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

struct EnemyBehaviourConfig;

// Leads a unit through the stages of its behaviour. Enemies who have some get this by themselves.
struct UnitStagesModel final : PassiveSkillModel
{
	explicit UnitStagesModel(std::shared_ptr<const EnemyBehaviourConfig> behaviour) : Behaviour(std::move(behaviour))
	{
		Key = "UnitStagesModel";
	}

	std::shared_ptr<const EnemyBehaviourConfig> Behaviour;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
};

} // namespace rooftop
