#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"

namespace rooftop {

class IPlayerEnergeticShieldService;

// The hero has an energetic shield. Its upgrades are stats of his.
struct EnergeticShieldSkillModel final : PassiveSkillModel
{
	int Strength = 3;   // hits that it blocks
	float Cooldown = 5; // seconds until it is full again
	int BreakPriority = 3; // of the hit that the shield sends back
	DamageObject ReflectionDamage;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(EnergeticShieldSkillModel)
};

class EnergeticShieldSkill final : public AbstractPassiveSkill
{
public:
	EnergeticShieldSkill(IUnit& unit, const EnergeticShieldSkillModel& model, IPlayerEnergeticShieldService& shield)
		: AbstractPassiveSkill(unit, model), _model(model), _shield(shield), _reflectionDamage(model.ReflectionDamage.Copy()) {}

private:
	void EnableOnUnit() override;
	void DisableOnUnit() override;
	void UpdateStats() const;

	const EnergeticShieldSkillModel& _model;
	IPlayerEnergeticShieldService& _shield;
	const std::shared_ptr<const DamageObject> _reflectionDamage;
};

} // namespace rooftop
