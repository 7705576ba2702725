/*
 * Runs two skills that send a riderless bike at the unit's target. Each poses the unit, has
 * SummonedBike create the bike with a collider that kicks whoever it touches, and then places the
 * bike anew in each frame until the ride is over. The long ride fixes its end before it sets off
 * and finishes with an explosion, while the close one follows the target for the first half and
 * leaves him in a straight line for the second. A bike must be summoned before anything moves it,
 * since the moves use it without a test.
 */
#include "game/skills/ranged/MotorbikeSkill.h"

#include "base/AssertUtils.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/LongAttacks.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectPreset.h"
#include "studio/routines/CoroutineExtention.h"
#include "studio/scene/IGameObjectFactory.h"
#include "studio/time/SlowMotion.h"

namespace rooftop {

DESCRIBE_DERIVED(MotorbikeSkillModel, ActiveSkillModel, BikePrefab, SpawnBikeDelay, BikeToUnitSideOffset,
	BikeToUnitBackwardOffset, ExplosionOffset, AnimatorEventOnExplosion, KickDamage, TargetDamage, SplashDamage, SplashRadius,
	SplashEffect, ExplosionSound, RotationAcceleration, TargetBikeRotation, MovementAcceleration, PreferredDuration,
	PreferredDistance, UseRealtime, UnitPoseAnimation)
MAKES(MotorbikeSkillModel, MotorbikeSkill)
DESCRIBE_DERIVED(MotorbikeCloseSkillModel, ActiveSkillModel, BikePrefab, KickDamage, TargetDamage, MoveToTargetAcceleration,
	MoveFromTargetAcceleration, Duration, Distance, UnitPoseAnimation)
MAKES(MotorbikeCloseSkillModel, MotorbikeCloseSkill)

void MotorbikeSkillModel::Check() const { AssertUtils::Greater(PreferredDistance, "PreferredDistance", 0, "0"); }

// --- What both have

void SummonedBike::Summon(IGameObjectFactory& factory, const SceneObject& prefab, const Vector3& place, const Vector3& lookAt,
	IUnit& unit, std::shared_ptr<const DamageObject> kick)
{
	// A skill holds one bike at a time, so the previous one goes first; otherwise it would stay in
	// the scene with nobody to destroy it.
	Destroy();
	SceneObject& bike = factory.Instantiate(prefab, Quaternion::Look(lookAt - place), true);
	bike.SetPosition(place);
	// The check for hits starts once the bike stands at its place, so that it kicks nobody on the
	// way there.
	bike.FindOrAdd<BikeCollider>().StartCheckHit(unit, std::move(kick));
	_bike = bike;
}

// May be called again and again: Explode, FinalizeSkill and the destructor can all reach it for
// the same bike, and the later calls find nothing to do.
void SummonedBike::Destroy()
{
	if (_bike)
		_bike->Destroy();
	_bike = nullptr;
}

void SummonedBike::Move(const Vector3& from, const Vector3& to, float part)
{
	const Vector3 place = Lerp(from, to, part);
	// At the very end there is no way left to look along, so the bike keeps the rotation of the
	// frame before.
	_bike->Place(place, place == to ? _bike->Rotation() : Quaternion::Look(to - place));
}

// Calls `move` in each frame with the part of the ride that is done, from 0 to 1. A pause of the game always holds the ride.
static Flow<> Ride(float duration, bool useRealtime, std::function<void(float part)> move)
{
	return useRealtime ? RealLerpOfPlay(duration, std::move(move)) : CoroutineExtention::StartLerp(duration, std::move(move));
}

static void StrikePose(const IUnit& unit, const Vector3& target, const AnimatorTriggerInfo& pose)
{
	unit.Movement().LookAtTarget(target, true);
	unit.Animator().SetTrigger(pose);
}

// --- The long ride

Flow<> MotorbikeSkill::SkillSequence()
{
	// Comes before the test for a target, so the camera's input is set even for a use that ends at
	// once.
	if (IThirdPersonCamera* camera = _cameraManager.PlayerCamera())
		_changes.Set(CameraInput(), *camera, false);
	if (!Target())
		co_return;
	const IUnitBody& body = Unit().Body();
	TargetPositionProvider target(Target()->Body().Transform());
	// The bike first looks at this place, and its duration is derived from it. The end of the ride
	// is read again after the delay.
	const Vector3 first = target.Position();
	StrikePose(Unit(), first, _model.UnitPoseAnimation);
	// Reckoned before the delay, so a unit that moves meanwhile doesn't shift the start.
	const Vector3 start = body.Position() - body.Forward() * _model.BikeToUnitBackwardOffset
		+ body.Transform().Right() * _model.BikeToUnitSideOffset;
	co_await RealSecondsOfPlay(_model.SpawnBikeDelay);

	// Keeps the average speed the same for any distance: with 2 seconds preferred for 10 metres, a
	// start 15 metres away gives 3 seconds. Check() demands a distance above zero because of this
	// division.
	const float duration = Distance(start, first) / _model.PreferredDistance * _model.PreferredDuration;
	_bike.Summon(_factory, *_model.BikePrefab, start, first, Unit(), ConstructDamage(_model.KickDamage));
	// The target may have walked during the delay. Only x and z are his; the height is the unit's,
	// and the offset goes along the unit's forward, not the bike's.
	const Vector3 goal = target.Position();
	co_await RideTo(Vector3(goal.x, body.Position().y, goal.z) + body.Forward() * _model.ExplosionOffset, duration);
	co_await Explode();
}

Flow<> MotorbikeSkill::RideTo(Vector3 end, float duration)
{
	const Vector3 start = _bike->Position();
	const Quaternion from = _bike->Rotation();
	// The turn is added to the rotation that the bike starts with, about the bike's own axes.
	const Quaternion to = from * Quaternion::FromEuler(_model.TargetBikeRotation);
	// The references stay valid because this coroutine waits for the ride and keeps its locals
	// until then.
	const std::function<void(float)> move = [&](float part) {
		_bike->Place(Lerp(start, end, _model.MovementAcceleration.Evaluate(part)),
			Lerp(from, to, Clamp01(_model.RotationAcceleration.Evaluate(part))));
	};
	co_await Ride(duration, _model.UseRealtime, move);
}

// The target is left out of the splash, so he takes TargetDamage alone. The place is saved first,
// as the effect and the sound need it and the bike is destroyed before the end.
Flow<> MotorbikeSkill::Explode()
{
	const Vector3 place = _bike->Position();
	const Ref<IUnit> target = Target();
	const std::array<Ref<IUnit>, 2> others{Ref<IUnit>(Unit()), target};
	const std::vector<Ref<IUnit>> around = GetTargetsInSphere(place, _model.SplashRadius, others, Unit().Team());
	co_await Strike(around, _model.SplashDamage);
	if (_model.SplashEffect)
		if (EffectPoolableElement* effect = Unit().Skin().CreateAndPlayEffect(*_model.SplashEffect))
			effect->Object().SetPosition(place);
	// Tested only now, because he may have gone while the splash was awaited.
	if (target)
		co_await Strike(*target, _model.TargetDamage);
	GlobalAudioPlayer::PlaySFXAtPosition(_model.ExplosionSound, place);
	_bike.Destroy();
	Unit().Animator().AnimatorEvent(_model.AnimatorEventOnExplosion.View());
	Unit().Animator().InterruptToIdle();
}

// --- Past the target

Flow<> MotorbikeCloseSkill::SkillSequence()
{
	if (!Target())
		co_return;
	const IUnitBody& body = Unit().Body();
	TargetPositionProvider target(Target()->Body().Transform());
	StrikePose(Unit(), target.Position(), _model.UnitPoseAnimation);
	// As far ahead of the unit as the target is. With a target 3 metres ahead and a Distance of
	// 12, the bike starts 6 metres to the right of that point and finishes 6 metres to the left.
	const Vector3 middle = body.Position() + body.Forward() * DistanceBetweenCenters(Unit(), *Target());
	const Vector3 aside = body.Transform().Right() * (_model.Distance / 2);
	const Vector3 start = middle + aside;
	const Vector3 finish = middle - aside;
	_bike.Summon(_factory, *_model.BikePrefab, start, target.Position(), Unit(), ConstructDamage(_model.KickDamage));

	std::optional<Vector3> crossing; // where the bike has met the target
	// Each half has its own curve over 0 to 1: part 0.25 is the middle of the way in, part 0.75
	// the middle of the way out.
	const std::function<void(float)> move = [&](float part) {
		if (part <= 0.5f)
			_bike.Move(start, target.Position(), _model.MoveToTargetAcceleration.Evaluate(part * 2));
		else if (crossing)
			_bike.Move(*crossing, finish, _model.MoveFromTargetAcceleration.Evaluate((part - 0.5f) * 2));
		else
		{
			// The first frame past the half only notes the place and deals the damage. As the
			// place is then set, this happens once in a ride, and the bike moves on from there in
			// the next frame.
			crossing = target.Position();
			if (Target())
				SendDamage(*Target(), _model.TargetDamage);
		}
	};
	co_await Ride(_model.Duration, true, move);
}

} // namespace rooftop
