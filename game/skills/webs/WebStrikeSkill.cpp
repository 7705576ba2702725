/*
 * Turns the hero to the selected enemy, leaps to him and plays the blow. JumpToEnemy holds the
 * enemy still and starts the leap, while Fly places the hero's body anew each frame. The damage
 * runs apart from that sequence: AnimatorEventsListener deals it when a clip reports the hit. The
 * enemy can vanish between two frames, so the flight asks for him again before each step.
 */
#include "game/skills/webs/WebStrikeSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(WebStrikeSkillModel, ActiveSkillModel, Jump)
MAKES(WebStrikeSkillModel, WebStrikeSkill)

Flow<> WebStrikeSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(SelectedEnemy());
	co_await JumpToEnemy();
	RemoveWebMeshDuringTime(0.1f);
	co_await Seconds(Unit().Animator().SetTrigger(_model.Jump.JumpDamageTrigger) * _model.Jump.DamageAnimationTimeScale);
}

Flow<> WebStrikeSkill::JumpToEnemy()
{
	// Held in a local, since these changes belong to the leap and not to the blow after it.
	UnitChanges untilHeArrives;
	untilHeArrives.DisableRootMotion(Unit());
	if (IUnit* enemy = SelectedEnemy())
	{
		enemy->CombatManager().ActiveSkills().InterruptAll();
		untilHeArrives.Apply(*enemy, UnitAttribute::Stunned);
		enemy->Movement().StopMove();
	}
	co_await StartTrigger(_model.Jump.JumpPrepareTrigger);
	Web.LetGo();
	const float duration = Unit().Animator().SetTrigger(_model.Jump.JumpTrigger);
	untilHeArrives.Apply(Unit(), UnitAttribute::InAir);
	co_await Fly(duration);
}

Flow<> WebStrikeSkill::Fly(float duration)
{
	if (!SelectedEnemy())
		co_return;
	const JumpData& jump = _model.Jump;
	const Vector3 start = Unit().Body().Position();
	// Fixed once, from the distance at take-off: a JumpHeight of 4 and a function value of 0.5
	// make an arc 2 high where JumpCurve gives 1.
	const float top = jump.JumpHeight * jump.JumpMaxHeightFunction.Evaluate(DistanceBetweenCenters(Unit(), *SelectedEnemy()));
	for (float time = 0; time <= duration && SelectedEnemy(); time += FrameTime())
	{
		// A clip without length counts as done, which avoids dividing by zero; otherwise 0.2 of
		// 0.8 seconds gives 0.25.
		const float part = duration > 0 ? time / duration : 1;
		const Vector3 place = Lerp(start, GetPlayerDestinationPoint(), Clamp01(jump.JumpAceleration.Evaluate(part)));
		Unit().Body().ForceMoveTo(place + Vector3::Up * (Clamp01(jump.JumpCurve.Evaluate(part)) * top));
		co_await NextFrame();
	}
}

// Needs a selected enemy, which Fly checks before each call. Asked anew each frame, it lets the
// leap follow an enemy who is moved.
Vector3 WebStrikeSkill::GetPlayerDestinationPoint() const
{
	const IUnit& enemy = *SelectedEnemy();
	return Vector2Utility::SetYAxis(GetTouchingPosition(Unit(), enemy), enemy.Body().Position().y);
}

void WebStrikeSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && SelectedEnemy())
		SendDamage(*SelectedEnemy(), _model.Jump.StrikeDamage);
}

} // namespace rooftop
