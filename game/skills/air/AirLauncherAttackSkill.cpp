/*
 * Runs an air combo as one coroutine: hold the target up, jump beside him, play the attacks, then
 * land or hover. Animator events deal the hits while the coroutine plays the animations, so each
 * side counts with its own index, and shared flags tell either one when to go on or stop.
 * `_bounds` runs one positioning flow at a time, first the rise and then the pinning. Finalizing
 * stops it and lets an enemy fall who got no last hit.
 */
#include "game/skills/air/AirLauncherAttackSkill.h"

#include "base/AssertUtils.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(ContinueAirLauncherHit, AttackIndex, HitIndex, KnockDownIndex)
DESCRIBE_DERIVED(AirLauncherAttackSkillModel, ActiveSkillModel, JumpPrepareAnimation, JumpAnimation, JumpCurve,
	DistanceBetweenUnits, AttackAnimations, LandAnimations, AttackCombo, AvailableForContinueAttackIndexes, HitsForExit,
	MinHoverHeight, HoverTime, HoverHeight, HoverCurve, HoverAnimationsSlowDownCurve, AnimationsSlowDownFactor,
	DelayBeforeFalling, FallingStateKey, BeginFallTrigger, BeginFallId)
MAKES(AirLauncherAttackSkillModel, AirLauncherAttackSkill)

void AirLauncherAttackSkillModel::Check() const
{
	// `PlayAttacks`, `Land` and `FindExit` read an entry of these lists without testing for
	// emptiness, so each needs at least one.
	AssertUtils::IsValidArg(!AttackAnimations.IsEmpty(), "AttackAnimations");
	AssertUtils::IsValidArg(!LandAnimations.IsEmpty(), "LandAnimations");
	AssertUtils::IsValidArg(!HitsForExit.IsEmpty(), "HitsForExit");
	AttackCombo.CheckHasAttacks(1);
}

static Owned<UnitReactionData> SetGravityTo(bool isOn)
{
	auto reaction = Make<SetGravityReactionData>();
	reaction->Gravity = isOn;
	return reaction;
}

// --- Up

void AirLauncherAttackSkill::OnUse(ButtonState)
{
	_selectedTarget = FoundTarget();
	if (!_selectedTarget)
		return Interrupt();
	_currentAttackIndex = _nextAnimationIndex = 0;
	_continueAttack = _isFinalized = _isFinalAttack = false;
	TryInitTarget(_selectedTarget.Get());
	StartSkillSequence();
}

Flow<> AirLauncherAttackSkill::SkillSequence()
{
	_changes.SetGravity(Unit(), false);
	_changes.UseLayer(Unit(), LayerName::Skill);
	HoldTarget();
	co_await JumpToTarget();
	// The rise also places the target, so it has to end before the pinning starts, or two flows
	// would move him.
	_bounds.Stop();
	_bounds.Start(PinTarget());
	co_await EndOfFrame();
	Unit().Body().MoveToAnimator();
	co_await PlayAttacks();
	_bounds.Stop();
	if (IsFloorNear())
		co_await Land();
	else
		co_await Hover();
}

// Keeps the target in the air until the first blow hits him.
void AirLauncherAttackSkill::HoldTarget() const
{
	auto wait = Make<WaitForSecondsReactionData>();
	wait->Duration = 1;
	std::array<Owned<UnitReactionData>, 2> hold{SetGravityTo(false), std::move(wait)};
	for (Owned<UnitReactionData>& reaction : hold)
		reaction->TemporaryAttributes.Add(UnitAttribute::InAir);
	_selectedTarget->CombatManager().ReactionManager().TryStart(hold);
	// This layer change doesn't go through `_changes`, so `RestoreLayer` has to undo it, either in
	// `MakeSlam` or in `FinalizeSkill`.
	SetLayer(*_selectedTarget, LayerName::Skill);
	_selectedTarget->State().Attributes().TryApply(UnitAttribute::RestoreUnitLayerOnGroundHit);
}

Flow<> AirLauncherAttackSkill::JumpToTarget()
{
	UnitChanges meanwhile;
	meanwhile.Apply(Unit(), UnitAttribute::PreparingToJump);
	co_await StartTrigger(_model.JumpPrepareAnimation);
	meanwhile.TakeBack();
	for (UnitAttribute attribute : {UnitAttribute::Invulnerable, UnitAttribute::FlyingUp, UnitAttribute::InAir})
		meanwhile.Apply(Unit(), attribute);
	// The rise runs beside the animation and gets its length, so that the way up is done when the
	// animation is.
	_bounds.Start(Rise(Unit().Animator().GetDuration(_model.JumpAnimation)));
	co_await StartTrigger(_model.JumpAnimation);
}

Flow<> AirLauncherAttackSkill::Rise(float duration)
{
	IUnitBody& body = Unit().Body();
	body.MoveToAnimator();
	co_await NextFrame();
	// Read only now, a frame after `MoveToAnimator`, because every later position is interpolated
	// from it.
	const Vector3 start = body.Position();
	for (float time = 0; time < duration;)
	{
		// Time grows before the move and its share is capped at 1, so the last pass reaches the
		// end of the curve. With a duration of 0.1 and frames of 0.04 the shares are 0.4, 0.8 and
		// 1.
		time += FrameTime();
		co_await EndOfFrame();
		// The target may vanish during the wait, so this test has to stand between the wait and
		// his next use.
		if (!_selectedTarget)
			co_return;
		const Vector3 target = _selectedTarget->Body().Position();
		// The goal follows the target and lies on the side from which the hero started. With the
		// hero at x 4, the target at x 1 and a pair distance of 2, it is x 3, at the target's
		// height.
		const Vector3 aside = Vector2Utility::SetYAxis(start - target, 0).Normalized() * PairDistance();
		body.ForceMoveTo(Lerp(start, target + aside, _model.JumpCurve.Evaluate(std::min(time / duration, 1.0f))));
		PlaceTarget();
	}
}

Flow<> AirLauncherAttackSkill::PinTarget()
{
	while (_selectedTarget)
	{
		PlaceTarget();
		co_await NextFrame();
	}
}

// Puts the target right before the hero, without changing how high he is.
void AirLauncherAttackSkill::PlaceTarget() const
{
	const IUnitBody& body = Unit().Body();
	IUnitBody& target = _selectedTarget->Body();
	// The direction is flattened before it is normalized, so the full distance is kept even if the
	// hero is tilted.
	const Vector3 place = body.Position() + Vector2Utility::SetYAxis(body.Forward(), 0).Normalized() * PairDistance();
	target.ForceMoveTo({place.x, target.Position().y, place.z});
}

float AirLauncherAttackSkill::PairDistance() const
{
	return std::max(BothRadii(Unit(), *_selectedTarget), _model.DistanceBetweenUnits);
}

// --- The attacks

bool AirLauncherAttackSkill::TryContinue(ButtonState button)
{
	// A tap counts only while the index of the coming hit is on the model's list. With 0, 1, 2 and
	// 4 on it, a tap just before the fourth hit, index 3, asks for nothing. A request once made
	// stays until `PlayAttacks` clears it, so later calls return true whatever the button does.
	const bool isAsked = button == ButtonState::Press || button == ButtonState::Release;
	if (isAsked && HasNextAttacks()
		&& std::ranges::find(_model.AvailableForContinueAttackIndexes, _currentAttackIndex)
			!= _model.AvailableForContinueAttackIndexes.end())
		_continueAttack = true;
	return _continueAttack;
}

bool AirLauncherAttackSkill::HasNextAttacks() const
{
	// Hits and animations are counted apart, and the combo can't go on once either has run out.
	return !_isFinalized && _currentAttackIndex < _model.AttackCombo.Attacks.Count()
		&& _nextAnimationIndex < _model.AttackAnimations.Count();
}

bool AirLauncherAttackSkill::IsTargetDead() const
{
	return !_selectedTarget || _selectedTarget->State().Attributes().HasAny(UnitAttribute::DeadAttributes);
}

Flow<> AirLauncherAttackSkill::PlayAttacks()
{
	const int count = _model.AttackAnimations.Count();
	do
	{
		// Cleared before each animation, so every further attack needs a tap of its own.
		_continueAttack = false;
		const int next = _isFinalized ? count - 1 : _nextAnimationIndex;
		++_nextAnimationIndex;
		co_await StartTrigger(_model.AttackAnimations[next]);
		if (IsTargetDead())
			TargetUnitDead();
	}
	while ((_continueAttack || _isFinalized) && !_isFinalAttack && _nextAnimationIndex < count);
}

// Skips all attacks between this one and the last.
void AirLauncherAttackSkill::TargetUnitDead()
{
	// Moves both indexes to the last attack. Of four animations, a death during the first makes
	// index 3 the next, and the loop ends after it. If all animations have been started, nothing
	// may change, or the last one would play again.
	const int lastHit = _model.AttackCombo.Attacks.Count() - 1;
	const int lastAnimation = _model.AttackAnimations.Count() - 1;
	if (_isFinalized || _currentAttackIndex >= lastHit || _nextAnimationIndex > lastAnimation)
		return;
	_isFinalized = true;
	_currentAttackIndex = lastHit;
	_nextAnimationIndex = lastAnimation;
}

void AirLauncherAttackSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && _selectedTarget)
		SendCurrentHit();
}

void AirLauncherAttackSkill::SendCurrentHit()
{
	const List<DamageObject>& hits = _model.AttackCombo.Attacks;
	const int index = _isFinalized ? hits.Count() - 1 : _currentAttackIndex;
	// More hit events than attacks in the combo are ignored.
	if (index >= hits.Count())
		return;
	const auto hit = index == hits.Count() - 1 ? ConstructFinalDamage(hits[index]) : ConstructDamage(hits[index]);
	++_currentAttackIndex;
	// The slam rewrites the effects and reactions of this hit, so it has to come before the damage
	// is sent.
	if (const ContinueAirLauncherHit* exit = FindExit(index))
		MakeSlam(*hit, *exit);
	Unit().CombatManager().SendDamage(*hit, {&_selectedTarget, 1});
}

const ContinueAirLauncherHit* AirLauncherAttackSkill::FindExit(int hit) const
{
	const List<ContinueAirLauncherHit>& exits = _model.HitsForExit;
	// This is asked before the current hit is sent, so only a target who was dead already leads to
	// an early exit. A tap for the next attack also prevents it.
	const auto early = std::ranges::find(exits, hit, &ContinueAirLauncherHit::AttackIndex);
	if (!_continueAttack && early != exits.end() && IsTargetDead())
		return &*early;
	// The combo's last hit ends in a slam even if the target lives: of five attacks that is index
	// 4, with the last exit entry.
	return hit == _model.AttackCombo.Attacks.Count() - 1 ? &exits[exits.Count() - 1] : nullptr;
}

// Makes this hit the last: the target flies down and hits the ground.
void AirLauncherAttackSkill::MakeSlam(DamageObject& hit, const ContinueAirLauncherHit& exit)
{
	// Ends the loop in `PlayAttacks` after the current animation, and keeps `FinalizeSkill` from
	// starting a second fall.
	_isFinalAttack = true;
	// The pinning would go on dragging the target before the hero while he is thrown down.
	_bounds.Stop();
	hit.Effects.KnockDownAnimationIndex = exit.HitIndex;
	hit.Effects.HitAnimationIndex = exit.KnockDownIndex;
	auto fall = Make<TweenFallDownReactionData>();
	fall->FallAnimation = {"Hit", hit.Effects.HitAnimationIndex};
	fall->FallDuration = Unit().Animator().GetDuration(fall->FallAnimation);
	RestoreLayer(*_selectedTarget);
	hit.Reactions = Empty;
	hit.Reactions.Add(SetGravityTo(true));
	hit.Reactions.Add(std::move(fall));
	hit.Reactions.Add(Make<GroundHitReactionData>());
}

// --- Down

bool AirLauncherAttackSkill::IsFloorNear() const
{
	// Only these two layers count as floor, so a unit below the hero doesn't make him land.
	const LayerMask floors = Layers::Current().Mask({LayerName::Environment, LayerName::Stage});
	return Physics::Current().CastRay({Unit().Body().ColliderCenter(), -Vector3::Up}, _model.MinHoverHeight, floors).has_value();
}

Flow<> AirLauncherAttackSkill::Land()
{
	auto landing = Make<TweenedLandReactionData>();
	// The index is one past the last animation played, thus at least 1 here. With three landings,
	// index 2 picks the second one, and 5 is cut to 3 and picks the last.
	landing->FallAnimation = _model.LandAnimations[std::min(_nextAnimationIndex, _model.LandAnimations.Count()) - 1];
	co_await Play<ReactionState>(std::move(landing));
}

// Other skills may begin while he hovers.
Flow<> AirLauncherAttackSkill::Hover()
{
	SetCanBeInterrupted(true);
	IUnitAnimator& animator = Unit().Animator();
	const Vector3 start = Unit().Body().Position();
	const Vector3 end = start - Vector3::Up * _model.HoverHeight;
	bool isFalling = false;
	for (float time = 0; time < _model.HoverTime; time += FrameTime())
	{
		// Stays below 1, because the loop ends at `HoverTime`. A delay of 1 or more therefore
		// never starts the fall, and a hover time of 0 skips the loop before anything is divided
		// by it.
		const float part = time / _model.HoverTime;
		animator.SetAnimatorSpeed(
			_model.HoverAnimationsSlowDownCurve.Evaluate(part) * _model.AnimationsSlowDownFactor);
		Unit().Body().ForceMoveTo(Lerp(start, end, _model.HoverCurve.Evaluate(part)));
		if (!isFalling && part > _model.DelayBeforeFalling)
		{
			isFalling = true;
			animator.SetAnimatorFloat(_model.FallingStateKey, 0);
			animator.SetAnimatorInt(AnimatorKey(_model.BeginFallTrigger).Then("Id"), _model.BeginFallId);
			animator.ToggleTrigger(_model.BeginFallTrigger);
		}
		co_await NextFrame();
	}
}

// Takes its own reference, since `FinalizeSkill` clears the member right after starting this flow.
// The unit may be gone after the physics step, hence the second test.
static Flow<> LetFall(Ref<IUnit> unit)
{
	unit->Body().MoveToAnimator();
	co_await NextPhysicsStep();
	if (!unit)
		co_return;
	const std::array<Owned<UnitReactionData>, 2> fall{SetGravityTo(true), Make<FallDownReactionData>()};
	unit->CombatManager().ReactionManager().TryStart(fall);
}

void AirLauncherAttackSkill::FinalizeSkill()
{
	_bounds.Stop();
	if (_selectedTarget)
		RestoreLayer(*_selectedTarget);
	// Has to be decided before the two fields below are cleared. After a slam the target has his
	// fall already.
	if (_selectedTarget && _selectedTarget->Team() == UnitType::Enemy && !_isFinalAttack)
		_fall.Start(LetFall(_selectedTarget));
	_selectedTarget = nullptr;
	_isFinalAttack = false;
	SetCanBeInterrupted(false);
	// A hover that was broken off would otherwise leave the animations slowed down.
	Unit().Animator().SetAnimatorSpeed(1);
	Unit().Body().SetVelocity(Vector3::Zero); // now he falls: he must not go on with the jump that led here
}

} // namespace rooftop
