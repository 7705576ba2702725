/*
 * Leaps at a target and plays one attack animation, whose hit events deal the blows of the combo
 * one after another. `SkillSequence` sets the order of the steps, while `AnimatorEventsListener`
 * sends the damage whenever the animator reports a hit.
 */
#include "game/skills/leaps/JumpAndAttackSkill.h"

#include "game/skills/Makes.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(JumpAndAttackSkillModel, ActiveSkillModel, JumpDuration, AttackAnimationDurationScale, NoTargetRunDistance,
	JumpHorizontalCurve, Combo, PrepareMoveAnimation, MoveAnimation)
MAKES(JumpAndAttackSkillModel, JumpAndAttackSkill)

void JumpAndAttackSkillModel::Check() const { Combo.CheckHasAttacks(1); }

bool JumpAndAttackSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return AbstractActiveSkill::IsAvailable(family, button) && (FoundTarget() || !Unit().State().InBattle().Value());
}

Flow<> JumpAndAttackSkill::SkillSequence()
{
	_attackNumber = 0;
	co_await Play<TurnToTarget>(Target());
	if (!_model.PrepareMoveAnimation.ParameterName.empty())
		co_await StartTrigger(_model.PrepareMoveAnimation);
	// Not awaited, so that the animation plays while `LeapState` moves the unit.
	Unit().Animator().SetTrigger(_model.MoveAnimation);
	co_await Play<LeapState>(Target(), _model.NoTargetRunDistance, _model.JumpDuration, &_model.JumpHorizontalCurve);
	co_await Play<PlayAnimation>(_model.Combo.SingleAnimation, _model.AttackAnimationDurationScale);
}

void JumpAndAttackSkill::AnimatorEventsListener(std::string_view event)
{
	IUnit* target = Target();
	// The blows start over when there are more hit events than attacks: with three attacks the
	// fourth event has 3 % 3 = 0, the first again. An event without a target uses up no blow.
	if (event == AnimatorEventsConfig::CheckForHit && target)
		SendDamage(*target, _model.Combo.Attacks[_attackNumber++ % _model.Combo.Attacks.Count()]);
}

} // namespace rooftop
