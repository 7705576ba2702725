#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class ICameraManager;
class IGameObjectFactory;

// A bike without a rider, which goes through whom the unit points at. Whoever it touches on its way is kicked. Both kinds need a
// target.

// It comes from behind the unit and explodes a little past the target. Offsets are metres, times seconds.
struct MotorbikeSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const SceneObject> BikePrefab;
	float SpawnBikeDelay = 0; // of real time, after the pose
	float BikeToUnitSideOffset = 0;
	float BikeToUnitBackwardOffset = 0;
	float ExplosionOffset = 0;
	AnimatorEventName AnimatorEventOnExplosion;
	DamageObject KickDamage;
	DamageObject TargetDamage;
	DamageObject SplashDamage; // of all others around
	float SplashRadius = 0;
	std::shared_ptr<const EffectPreset> SplashEffect;
	SoundKey ExplosionSound;
	Curve RotationAcceleration = Curve::Steady(); // how much of its turn is done, over the time of the ride
	Vector3 TargetBikeRotation; // degrees by which it turns on its way
	Curve MovementAcceleration = Curve::Steady(); // and of its way
	float PreferredDuration = 0; // for that distance
	float PreferredDistance = 0;
	bool UseRealtime = false;
	AnimatorTriggerInfo UnitPoseAnimation;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MotorbikeSkillModel)
};

// It crosses the way to the target from one side to the other.
struct MotorbikeCloseSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const SceneObject> BikePrefab;
	DamageObject KickDamage;
	DamageObject TargetDamage;
	Curve MoveToTargetAcceleration = Curve::Steady();
	Curve MoveFromTargetAcceleration = Curve::Steady();
	float Duration = 0; // of real time
	float Distance = 0; // of the whole way
	AnimatorTriggerInfo UnitPoseAnimation;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MotorbikeCloseSkillModel)
};

// The bike that a use has called for. It goes with its owner.
class SummonedBike
{
public:
	SummonedBike() = default;
	SummonedBike(const SummonedBike&) = delete;
	~SummonedBike() { Destroy(); }

	// In place of the one before.
	void Summon(IGameObjectFactory& factory, const SceneObject& prefab, const Vector3& place, const Vector3& lookAt, IUnit& unit,
		std::shared_ptr<const DamageObject> kick);
	void Destroy();

	// A part of that way, looking ahead.
	void Move(const Vector3& from, const Vector3& to, float part);

	SceneObject* operator->() const { return _bike.operator->(); }

private:
	Ref<SceneObject> _bike;
};

class MotorbikeSkill final : public AbstractActiveSkill
{
public:
	MotorbikeSkill(IUnit& unit, const MotorbikeSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameraManager, IGameObjectFactory& factory)
		: AbstractActiveSkill(unit, model, configs), _model(model), _cameraManager(cameraManager), _factory(factory) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _bike.Destroy(); }

	Flow<> RideTo(Vector3 end, float duration);
	Flow<> Explode();

	const MotorbikeSkillModel& _model;
	const ICameraManager& _cameraManager;
	IGameObjectFactory& _factory;
	SummonedBike _bike;
};

class MotorbikeCloseSkill final : public AbstractActiveSkill
{
public:
	MotorbikeCloseSkill(IUnit& unit, const MotorbikeCloseSkillModel& model, const IConfigProviderService& configs,
		IGameObjectFactory& factory)
		: AbstractActiveSkill(unit, model, configs), _model(model), _factory(factory) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _bike.Destroy(); }

	const MotorbikeCloseSkillModel& _model;
	IGameObjectFactory& _factory;
	SummonedBike _bike;
};

} // namespace rooftop
