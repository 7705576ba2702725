#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Leaps to an enemy and strikes him with the next blow of a combo. Outside of a fight it needs no enemy, and leaps ahead.
struct JumpAndAttackSkillModel final : ActiveSkillModel
{
	float JumpDuration = 0; // seconds
	float AttackAnimationDurationScale = 1; // how much of the strike is waited for
	float NoTargetRunDistance = 0; // metres
	Curve JumpHorizontalCurve = Curve::Steady();
	ComboModel Combo; // the single animation, and its hits, in turn
	AnimatorTriggerInfo PrepareMoveAnimation; // if there is one
	AnimatorTriggerInfo MoveAnimation;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpAndAttackSkillModel)
};

class JumpAndAttackSkill final : public AbstractActiveSkill
{
public:
	JumpAndAttackSkill(IUnit& unit, const JumpAndAttackSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const JumpAndAttackSkillModel& _model;
	int _attackNumber = 0;
};

} // namespace rooftop
