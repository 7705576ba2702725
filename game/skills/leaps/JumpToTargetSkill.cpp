/*
 * Lets a unit make ready, leap at its target and then either throw him down and strike him or play
 * the animation of a failed jump. `FindLandingPoint` follows the target during the leap and notes
 * whether he evades; `SkillSequence` reads that note afterwards to choose the ending. The threat
 * shown for the attack is advanced along the way. Weapons are hidden from `OnUse` until
 * `FinalizeSkill`.
 */
#include "game/skills/leaps/JumpToTargetSkill.h"

#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/PlayCombo.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(JumpToTargetSkillModel, ActiveSkillModel, DistanceToInterruptPreparation, JumpConfig, AttackCombo,
	AttacksCompleteAnimation, CompleteAttacksDamage, FailJumpAnimation, DisableCameraEvent)
RULE(JumpToTargetSkillModel, DisableCameraEvent, Defines("event of clips"))
MAKES(JumpToTargetSkillModel, JumpToTargetSkill)

void JumpToTargetSkill::OnUse(ButtonState button)
{
	// Left over from an earlier use, it would make this leap go to the old place and count as a
	// miss.
	_evadePosition.reset();
	_changes.UseLayer(Unit(), LayerName::TransparentUnit);
	Unit().Weapons().SetWeaponsVisibility(false);
	TargetFromTokenSkill::OnUse(button);
}

Flow<> JumpToTargetSkill::SkillSequence()
{
	co_await MakeReady();
	// A hidden target isn't leapt at: the skill goes from the preparation straight to the failed
	// jump. With no target at all the unit still leaps, but on the spot.
	const bool isHidden = Target() && IsHidden(Unit(), *Target(), Unit().Movement().Settings().WalkableLayer);
	if (!isHidden)
		co_await Leap();
	IUnit* target = isHidden || _evadePosition ? nullptr : Target();
	if (target)
	{
		co_await ThrowDown(*target);
		co_await StrikeWhoLies();
		co_return;
	}
	Unit().State().ResetThreat();
	co_await StartTrigger(_model.FailJumpAnimation);
}

Flow<> JumpToTargetSkill::MakeReady()
{
	const float duration = Unit().Animator().SetTrigger(_model.JumpConfig.PrepareAnimation);
	// Ends with the animation, or sooner if the target is lost or gets too far away. The leap
	// follows in either case, unless he is hidden.
	for (float time = 0; time < duration && Target()
		&& DistanceBetweenCenters(Unit(), *Target()) < _model.DistanceToInterruptPreparation;)
	{
		time += FrameTime();
		SetAttackThreatProgress(Unit(), time / duration * 0.5f);
		Unit().Movement().LookAtTarget(Target()->Body().Position(), true);
		co_await NextFrame();
	}
	SetAttackThreatProgress(Unit(), 1);
}

// Follows a target that moves, and ends where the two would touch.
Flow<> JumpToTargetSkill::Leap()
{
	IUnitBody& body = Unit().Body();
	// The landing point starts as the unit's own place, so that a leap that never has a target
	// ends where it began.
	const Vector3 start = _landingPoint = body.Transform().Position();
	if (Target())
		Unit().Movement().LookAtTarget(Target()->Body().Position(), true);
	const float duration = Unit().Animator().SetTrigger(_model.JumpConfig.JumpAnimation);
	const CoroutineExtention::Lerp fly = [&](float part) {
		// The goal is asked for at each step but the start stays fixed, so the path bends towards
		// a target that moves.
		body.ForceMoveTo(Lerp(start, FindLandingPoint(), _model.JumpConfig.JumpCurve.Evaluate(part)));
		// The leap covers the upper half of the threat: at part 0.5 it is (0.5 + 1) * 0.5 = 0.75.
		SetAttackThreatProgress(Unit(), (part + 1) * 0.5f);
	};
	co_await CoroutineExtention::StartLerp(duration, fly);
	body.MoveTo(FindLandingPoint());
}

Vector3 JumpToTargetSkill::FindLandingPoint()
{
	const IUnit* target = Target(); // asked anew, since the player may have changed heroes
	// The first moment of evading decides. The place is kept even if he stops evading before the
	// unit lands, and `SkillSequence` then treats the leap as failed.
	if (!_evadePosition && target && target->State().Attributes().Has(UnitAttribute::Evading))
		_evadePosition = target->Body().Position();
	if (_evadePosition)
		return *_evadePosition;
	if (target)
		_landingPoint = GetTouchingPosition(Unit(), *target, _model.JumpConfig.JumpToTargetOffset);
	// Without a target this is the last point found, so the unit finishes its leap there.
	return _landingPoint;
}

Flow<> JumpToTargetSkill::ThrowDown(Ref<IUnit> target)
{
	const Vector3 start = target->Body().Position();
	co_await Strike(*target, _model.JumpConfig.Damage);
	const float duration = Unit().Animator().SetTrigger(_model.JumpConfig.DamageAnimation);
	// Draws the target from where he stood to the unit and turns him to face it. He can vanish
	// while the animation runs, hence the check at each step.
	const CoroutineExtention::Lerp drag = [&](float part) {
		if (!target)
			return;
		target->Body().ForceMoveTo(Lerp(start, Unit().Body().Position(), part));
		target->Movement().LookAtTarget(target->Body().Position() - Unit().Body().Forward(), true);
	};
	co_await CoroutineExtention::StartLerp(duration, drag);
	if (target)
		ResetSkinLookDirection(*target);
}

Flow<> JumpToTargetSkill::StrikeWhoLies()
{
	Unit().State().ResetThreat();
	co_await Play<PlayCombo>(_model.AttackCombo, [this](const DamageObject& hit) { StrikeTarget(hit); });
	Unit().State().ResetThreat();
	StrikeTarget(_model.CompleteAttacksDamage);
	co_await StartTrigger(_model.AttacksCompleteAnimation);
}

// Asks for the target at each blow, so that the combo plays on without damage once he is gone.
void JumpToTargetSkill::StrikeTarget(const DamageObject& hit)
{
	if (IUnit* target = Target())
		SendDamage(*target, hit);
}

void JumpToTargetSkill::OnInterrupt() { Unit().Animator().AnimatorEvent(_model.DisableCameraEvent.View()); }
void JumpToTargetSkill::FinalizeSkill() { Unit().Weapons().SetWeaponsVisibility(true); }

} // namespace rooftop
