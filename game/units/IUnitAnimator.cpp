/*
 * Turns calls about a unit's movement, weapon and triggers into parameters of its animation
 * controller. The setters for triggers and parameters check `_animator` before they use it, so
 * callers needn't ask whether the skin has limbs. Movement values are also kept in fields, where
 * they can be read without a controller. The two speeds and the corrector pass through
 * `SetIfVisible`, which holds back tiny changes; tilt and direction go on at each call.
 */
#include "game/units/IUnitAnimator.h"

#include "engine/animation/Animator.h"
#include "game/combat/WeaponPreset.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "game/units/animator/UnitIK.h"

#include <array>
#include <cmath>

namespace rooftop {

DESCRIBE_INTERFACE(IUnitAnimator)

namespace {

using Parameter = UnitAnimatorUtility;

// "Death" isn't among these triggers. It is a state: whoever is dead stays so.
constexpr std::array<AnimatorKey, 8> commonTriggers = {Parameter::HitTrigger, "Defend", Parameter::DefendTransitionTrigger,
	"Evasion", Parameter::DeathTrigger, Parameter::SetWeaponTrigger, Parameter::StandUpTrigger, Parameter::InterruptTrigger};

// Either hand gives the same pose, 1. A value without a case of its own gives 0 instead of
// failing.
int PoseOf(WeaponEquipType hands)
{
	switch (hands)
	{
		case WeaponEquipType::Left:
		case WeaponEquipType::Right: return 1;
		case WeaponEquipType::TwoHanded: return 2;
		default: return 0;
	}
}

} // namespace

// --- Animations

float IUnitAnimator::SetTrigger(const AnimatorTriggerInfo& trigger)
{
	// A nameless trigger lasts 0 seconds, so a skill that waits for it goes on at once.
	return trigger.ParameterName.empty() ? 0 : SetTrigger(trigger.ParameterName, trigger.ParameterValue);
}

void IUnitAnimator::InterruptToIdle()
{
	const IUnit* unit = Skin().Wearer();
	// A skin that nobody wears still gets the trigger. A wearer with `Dead` doesn't, or the
	// interruption could pull him out of his death state.
	if (!unit || !unit->State().Attributes().Has(UnitAttribute::Dead))
		ToggleTrigger(Parameter::InterruptTrigger);
}

void IUnitAnimator::SetWeaponType(WeaponEquipType hands, bool startTrigger)
{
	// The index goes first, so that the transition which the trigger starts already finds the new
	// pose.
	SetAnimatorInt(Parameter::SetWeaponIndex, PoseOf(hands));
	if (startTrigger)
		ToggleTrigger(Parameter::SetWeaponTrigger);
}

// --- Parameters

void IUnitAnimator::ToggleTrigger(AnimatorKey trigger)
{
	if (_animator)
		_animator->SetTrigger(trigger);
}

void IUnitAnimator::ResetTrigger(AnimatorKey trigger)
{
	if (_animator)
		_animator->ResetTrigger(trigger);
}

void IUnitAnimator::ResetAllTriggers()
{
	// Triggers outside the list stay set, such as those that a single skin's controller adds.
	for (AnimatorKey trigger : commonTriggers)
		ResetTrigger(trigger);
}

void IUnitAnimator::SetAnimatorBool(AnimatorKey parameter, bool value)
{
	if (_animator)
		_animator->SetBool(parameter, value);
}

void IUnitAnimator::SetAnimatorFloat(AnimatorKey parameter, float value)
{
	if (_animator)
		_animator->SetFloat(parameter, value);
}

void IUnitAnimator::SetAnimatorInt(AnimatorKey parameter, int value)
{
	if (_animator)
		_animator->SetInt(parameter, value);
}

void IUnitAnimator::SetIfVisible(float& known, AnimatorKey parameter, float value)
{
	// The comparison is with the last value passed on, so small steps add up: from 0, a value of
	// 0.006 is dropped, but 0.012 after it goes through.
	if (std::abs(value - known) <= 0.01f)
		return;
	// Kept even without an animator, since `MovementSpeed` and `MovementSpeedCorrector` read it.
	// Setting the same parameter through `SetAnimatorFloat` would leave this value behind.
	known = value;
	SetAnimatorFloat(parameter, value);
}

void IUnitAnimator::SetMovementSpeed(float speed) { SetIfVisible(_movementSpeed, Parameter::MovementSpeed, speed); }
void IUnitAnimator::SetClimbSpeed(float speed) { SetIfVisible(_climbSpeed, Parameter::ClimbSpeed, speed); }
void IUnitAnimator::SetForwardTilt(float tilt) { SetAnimatorFloat(Parameter::ForwardTilt, tilt); }
void IUnitAnimator::SetIsClimbing(bool isClimbing) { SetAnimatorBool(Parameter::IsClimbing, isClimbing); }

void IUnitAnimator::SetMovementSpeedCorrector(float factor)
{
	SetIfVisible(_movementSpeedCorrector, Parameter::MovementSpeedCorrector, factor);
}

void IUnitAnimator::SetMovementDirection(Vector2 direction)
{
	// Stores x and sends it as `MoveSide`; only y is left to do here.
	SetTurnSpeed(direction.x);
	_movementDirection.y = direction.y;
	SetAnimatorFloat(Parameter::MoveForward, direction.y);
}

void IUnitAnimator::SetTurnSpeed(float speed)
{
	_movementDirection.x = speed;
	SetAnimatorFloat(Parameter::MoveSide, speed);
}

// --- Limbs

float IUnitAnimator::AnimatorSpeed() const { return _animator ? _animator->Speed : 0; }

void IUnitAnimator::SetAnimatorSpeed(float speed)
{
	if (_animator)
		_animator->Speed = speed;
}

bool IUnitAnimator::ApplyRootMotion() const { return _animator && _animator->AppliesRootMotion; }

void IUnitAnimator::SetApplyRootMotion(bool isApplied)
{
	if (_animator)
		_animator->AppliesRootMotion = isApplied;
}

Vector3 IUnitAnimator::DeltaPosition() const { return _animator ? _animator->DeltaPosition() : Vector3::Zero; }
Quaternion IUnitAnimator::RootRotation() const { return _animator ? _animator->RootRotation() : Quaternion::Identity; }
// Asking is enough to add a `UnitIK` to the animator's object if it has none yet.
IUnitIK* IUnitAnimator::IK() const { return _animator ? &_animator->Object().FindOrAdd<UnitIK>() : nullptr; }

} // namespace rooftop
