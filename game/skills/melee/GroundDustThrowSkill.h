#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// Tears up the ground and throws it at whoever stands before the unit. Without a target nothing flies.
struct GroundDustThrowSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo GroundDustThrowAnimation;
	DamageObject SentDamage;

	float AttackImpact() const override { return SentDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(GroundDustThrowSkillModel)
};

class GroundDustThrowSkill final : public AbstractActiveSkill
{
public:
	GroundDustThrowSkill(IUnit& unit, const GroundDustThrowSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const GroundDustThrowSkillModel& _model;
};

} // namespace rooftop
