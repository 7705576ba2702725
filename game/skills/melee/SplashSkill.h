#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// Strikes all around from where the unit stands, as often as its clip says.
struct SplashSkillModel final : ActiveSkillModel
{
	bool IsInvulnerable = false; // nobody can hurt the unit meanwhile
	DamageObject SplashAttack;   // the hit, and the skill's animation
	PoolableElementId SplashEffectUnderFeetId;

	float AttackImpact() const override { return SplashAttack.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SplashSkillModel)
};

class SplashSkill final : public AbstractActiveSkill
{
public:
	SplashSkill(IUnit& unit, const SplashSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const SplashSkillModel& _model;
};

} // namespace rooftop
