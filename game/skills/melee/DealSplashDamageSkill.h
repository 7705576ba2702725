/*
 * Declares the settings of a self-destructing area attack and the skill that carries it out. The
 * skill keeps only a reference to its model, so the model must outlive it.
 */
#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// The unit blows itself up, with everybody around it, friend or foe.
struct DealSplashDamageSkillModel final : ActiveSkillModel
{
	DamageObject SplashDamage;
	float SplashRadius = 0;
	std::shared_ptr<const rooftop::EffectPreset> EffectPreset;

	// Counts the splash alone; the hit on the unit itself depends on its health and is left out.
	float AttackImpact() const override { return SplashDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(DealSplashDamageSkillModel)
};

class DealSplashDamageSkill final : public AbstractActiveSkill
{
public:
	DealSplashDamageSkill(IUnit& unit, const DealSplashDamageSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;

	const DealSplashDamageSkillModel& _model;
};

} // namespace rooftop
