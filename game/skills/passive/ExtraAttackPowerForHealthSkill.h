#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/StatChanges.h"

namespace rooftop {

// The hits of a unit that is nearly beaten bring it more skill energy, which only heroes use.
struct ExtraAttackPowerForHealthModel : PassiveSkillModel
{
	float HealthForEnable = 0.5f; // the share of health from which down it does
	float AttackPowerBonus = 0;   // 0.25 is a quarter more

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
