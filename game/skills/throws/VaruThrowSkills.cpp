/*
 * Runs the skills with which a hero grabs a unit or an object and hurls it at an enemy.
 * SkillSequence sets the order for both: turn, dash if needed, TakeHold, equip, turn to the
 * target, throw, fly, Arrive. Meanwhile Carry, begun by the equip event, keeps the thing at the
 * hand until _isInHand is cleared. What the hold changes is kept in _held, and FinalizeSkill takes
 * it back if Arrive or OnInterrupt hasn't. Units and things may vanish during a wait, so the steps
 * look at their references again.
 */
#include "game/skills/throws/VaruThrowSkills.h"

#include "base/Log.h"
#include "base/random/RandomUtility.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/throws/FindThrowables.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"
#include "game/units/WaitForAnimatorEvent.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(VaruThrowSkillModel, ActiveSkillModel, EquipAnimation, EquipEventName, ThrowAnimation, ThrowEventName,
	SentDamage, SplashDamage, SplashRadius, MinMaxDistance, DashConfig, DashMaxDistance)
DESCRIBE_DERIVED(VaruThrowEnemySkillModel, VaruThrowSkillModel, EnemyPickUpAnimation, EnemyFallAnimation)
MAKES(VaruThrowEnemySkillModel, VaruThrowEnemySkill)
DESCRIBE_DERIVED(VaruThrowObjectSkillModel, VaruThrowSkillModel)
MAKES(VaruThrowObjectSkillModel, VaruThrowObjectSkill)

static constexpr float Overshoot = 0.3f; // metres that a thing flies past its target

// --- What both do

void VaruThrowSkill::OnUse(ButtonState)
{
	if (Choose())
		StartSkillSequence();
	else
		Interrupt();
}

Flow<> VaruThrowSkill::SkillSequence()
{
	constexpr float FlyDuration = 0.1f;
	Begin();
	co_await Play<TurnToTarget>(ThrowingObject());
	// Measured only after the turn, since the thing may have moved or gone meanwhile. If y is 3, a
	// thing 5 m away calls for the dash.
	const bool isFar = ThrowingObject()
		&& Distance(ThrowingObject()->Position(), Unit().Body().Position()) > _model.MinMaxDistance.y;
	if (_model.DashConfig && isFar)
		co_await Play<DashToTransformState>(*_model.DashConfig, *ThrowingObject());
	TakeHold();
	co_await StartTrigger(_model.EquipAnimation);
	co_await Play<TurnToTarget>(_target.Get());
	const float length = Unit().Animator().SetTrigger(_model.ThrowAnimation);
	co_await WaitForAnimatorEvent(Unit().Animator(), _model.ThrowEventName, length);

	// Ends Carry, which would otherwise pull the thing back to the hand while FlyTo moves it.
	_isInHand = false;
	const Ref<SceneObject> thing = ThrowingObject();
	if (!thing)
		co_return;
	LeaveHand();
	_trail.Show(*thing);
	// Without a target FlyTo ends at once, and Arrive still follows.
	const Ref<SceneObject> goal = _target ? &_target->Body().Transform() : nullptr;
	co_await FlyTo(thing, goal, FlyDuration, Overshoot);
	// The trail is a child of the thing, so it goes back to its pool before Arrive, where a thrown
	// object is destroyed.
	_trail.Hide();
	Arrive();
	co_await UnlessStopped();
}

void VaruThrowSkill::AnimatorEventsListener(std::string_view event)
{
	// A second equip event must not start a second Carry.
	if (event != _model.EquipEventName || _isInHand)
		return;
	_isInHand = true;
	Meanwhile(Carry());
}

Flow<> VaruThrowSkill::Carry()
{
	// The thing is looked up before each PutIntoHand, which uses it unchecked. If the hand bone is
	// missing, that frame is skipped and the loop goes on.
	while (_isInHand && ThrowingObject())
	{
		if (const SceneObject* hand = Unit().Skin().GetBone(HumanBone::RightHand))
			PutIntoHand(*hand);
		co_await AfterLateUpdate();
	}
}

void VaruThrowSkill::FinalizeSkill()
{
	_isInHand = false;
	_trail.Hide();
	_held.TakeBack();
	_target = nullptr;
}

Vector2 VaruThrowSkill::Reach() const
{
	// With a MinMaxDistance of 1 to 3 and a DashMaxDistance of 8, the reach is 1 to 8 with a dash
	// and 1 to 3 without.
	return {_model.MinMaxDistance.x, _model.DashConfig ? _model.DashMaxDistance : _model.MinMaxDistance.y};
}

// --- Somebody

bool VaruThrowEnemySkill::IsAvailable(std::string_view family, ButtonState button)
{
	// Choose stores what it picks, so asking for availability also sets the unit and the target.
	return VaruThrowSkill::IsAvailable(family, button) && Choose();
}

bool VaruThrowEnemySkill::Choose()
{
	// Cleared before the search can fail, so that OnInterrupt doesn't let fall a unit from an
	// earlier use.
	_isHeld = false;
	// The first found unit in reach is thrown, and the target is a random one of the rest, in
	// reach or not. If A is out of reach and B and C are in it, B is thrown at A or C.
	const auto thrown = std::ranges::find_if(FoundTargets(),
		[this](const Ref<IUnit>& found) { return found && IsTargetInCorrectRange(Unit(), *found, Reach()); });
	std::vector<Ref<IUnit>> others;
	std::ranges::copy_if(FoundTargets(), std::back_inserter(others),
		[&](const Ref<IUnit>& found) { return thrown != FoundTargets().end() && found && !(found == *thrown); });
	// This is also the way out when nobody is in reach, so the iterator can be dereferenced below.
	if (others.empty())
		return false;
	_throwableUnit = *thrown;
	_target = RandomUtility::GetRandom(others);
	TryInitTarget(_throwableUnit.Get());
	return true;
}

SceneObject* VaruThrowEnemySkill::ThrowingObject() const
{
	return _throwableUnit ? &_throwableUnit->Body().Transform() : nullptr;
}

// Neither of them gets away meanwhile.
void VaruThrowEnemySkill::Begin()
{
	for (const Ref<IUnit>& unit : {_throwableUnit, _target})
		if (unit)
			Freeze(*unit);
}

void VaruThrowEnemySkill::Freeze(const IUnit& unit) const
{
	unit.CombatManager().ReactionManager().InterruptAll();
	Stun(unit, _model.EnemyPickUpAnimation);
}

void VaruThrowEnemySkill::TakeHold()
{
	_held = UnitChanges();
	_isHeld = true;
	if (!_throwableUnit)
		return;
	// The stun from Begin has been running during the turn and the dash, so it is started afresh.
	Freeze(*_throwableUnit);
	_held.SetGravity(*_throwableUnit, false);
	_held.DisableRootMotion(*_throwableUnit);
	_held.UseLayer(*_throwableUnit, LayerName::Skill);
}

// The hand holds him by the middle of his body.
void VaruThrowEnemySkill::PutIntoHand(const SceneObject& hand)
{
	_throwableUnit->Body().ForceMoveTo(hand.Position() - Vector3::Up * (_throwableUnit->Body().Height() / 2));
}

// The stun lasts 0.1 s, as long as FlyDuration in SkillSequence.
void VaruThrowEnemySkill::LeaveHand() { Stun(*_throwableUnit, _model.EnemyFallAnimation, 0.1f); }

// He comes down on the other's head.
void VaruThrowEnemySkill::Arrive()
{
	if (_throwableUnit && _target)
	{
		const Vector3 goal = _target->Body().Position();
		const Vector3 way = Vector2Utility::SetYAxis(goal - Unit().Body().Position(), -1);
		// Goes from 1 m above the target's position 0.3 m onwards and down. If the hero is 0.75 m
		// away on level ground, the way has a length of 1.25, so the thrown unit is sent to 0.18 m
		// past the target and 0.76 m above its position.
		MoveThrown(_throwableUnit->Body().Transform(), goal + Vector3::Up + way.Normalized() * Overshoot);
	}
	_held.TakeBack();
	if (_target)
		SendDamage(*_target, _model.SentDamage);
	if (!_throwableUnit)
		return;
	const Vector3 place = _throwableUnit->Body().Position();
	const auto splash = ConstructDamage(_model.SplashDamage);
	BeginWithFall(*splash);
	SendDamage(GetTargetsInRadius(place, _model.SplashRadius), *splash);
}

void VaruThrowEnemySkill::OnInterrupt()
{
	// Gravity has to be back before he is let fall.
	_held.TakeBack();
	if (!_isHeld || !_throwableUnit)
		return;
	LetFall(*_throwableUnit);
	_throwableUnit->Body().SetVelocity(DirectionTo(Unit(), *_throwableUnit));
}

// --- Something

bool VaruThrowObjectSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return VaruThrowSkill::IsAvailable(family, button) && Choose();
}

bool VaruThrowObjectSkill::Choose()
{
	_target = FoundTarget();
	_environment = _target ? PickThrowable(FindThrowables(Unit(), Reach())) : nullptr;
	TryInitTarget(_target.Get());
	return static_cast<bool>(_environment);
}

SceneObject* VaruThrowObjectSkill::ThrowingObject() const { return _environment ? &_environment->Object() : nullptr; }

void VaruThrowObjectSkill::TakeHold()
{
	_held = UnitChanges();
	if (_target)
	{
		_target->CombatManager().ReactionManager().InterruptAll();
		_held.SetGravity(*_target, false);
		_target->Movement().StopMove();
	}
	if (!_environment)
		return;
	// Goes into the same _held as the target's gravity, so one TakeBack releases both.
	HoldThing(_held, _environment->Object(), _environment->Rigidbody.Get());
	if (!_environment->Collider)
		Log::Current().Write(LogType::Warning, "Unsupported collider type.", _environment->Object().Path());
}

// The thing is put beside the hand, whatever its size.
void VaruThrowObjectSkill::PutIntoHand(const SceneObject& hand)
{
	const Ref<Collider>& collider = _environment->Collider;
	const Vector3 size = collider ? collider->Bounds().Size() : Vector3::One;
	// Counted along the hand's own axes: bounds of 1 by 2 by 1 give (-0.5, 0.5, -1).
	const Vector3 offset{size.x * -0.5f, size.y * 0.25f, -size.z};
	_environment->Object().Place(
		hand.Position() + hand.Rotation() * offset, Quaternion::Look(-hand.Up(), hand.Forward()));
}

void VaruThrowObjectSkill::Explode(bool reachedTarget)
{
	// Taken out of the field, so that the thing bursts once even if an interrupt follows Arrive.
	const Ref<ThrowableEnvironment> thing = std::exchange(_environment, {});
	if (!thing)
		return;
	_held.TakeBack();
	thing->Destroy();
	const Vector3 place = thing->Object().Position();
	// After an interrupt nobody takes the direct hit, and only the splash is sent.
	const Ref<IUnit> target = reachedTarget ? _target : nullptr;
	if (target)
		SendDamage(*target, _model.SentDamage);
	SendDamage(GetTargetsInRadius(place, _model.SplashRadius, target.Get()), _model.SplashDamage);
}

} // namespace rooftop
