#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/StatChanges.h"

namespace rooftop {

// A unit that is nearly beaten strikes harder.
struct ExtraAttackPowerForHealthModel : PassiveSkillModel
{
	float HealthForEnable = 0.5f; // the share of health from which down it does
	float AttackPowerBonus = 0;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ExtraAttackPowerForHealthModel)
};

class ExtraAttackPowerForHealthSkill : public AbstractPassiveSkill
{
public:
	ExtraAttackPowerForHealthSkill(IUnit& unit, const ExtraAttackPowerForHealthModel& model);

	void HandleEvent(UnitEvent event) override;

private:
	void EnableOnUnit() override { SetBonusState(); }
	void DisableOnUnit() override;
	void SetBonusState();

	const ExtraAttackPowerForHealthModel& _model;
	const StatChanges _bonus;
};

} // namespace rooftop
