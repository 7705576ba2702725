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

// A bike without a rider, which drives through the unit's target. Whoever it touches on its way is kicked. Both kinds need a
// target.

// The bike comes from behind the unit and explodes a little past the target. Offsets are metres, times seconds.
struct MotorbikeSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const SceneObject> BikePrefab;
	float SpawnBikeDelay = 0; // real time, after the unit's pose
	float BikeToUnitSideOffset = 0;
	float BikeToUnitBackwardOffset = 0;
	float ExplosionOffset = 0;
	AnimatorEventName AnimatorEventOnExplosion;
	DamageObject KickDamage;
	DamageObject TargetDamage;
	DamageObject SplashDamage; // for everybody else around
	float SplashRadius = 0;
	std::shared_ptr<const EffectPreset> SplashEffect;
	SoundKey ExplosionSound;
	Curve RotationAcceleration = Curve::Steady(); // how much of its turn is done, over the time of the ride
	Vector3 TargetBikeRotation; // degrees by which it turns on its way
	Curve MovementAcceleration = Curve::Steady(); // how much of its way is done, over the time of the ride
	float PreferredDuration = 0; // for `PreferredDistance`
	float PreferredDistance = 0;
	bool UseRealtime = false;
	AnimatorTriggerInfo UnitPoseAnimation;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MotorbikeSkillModel)
};

// The bike drives across, through the target.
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

// The bike that a skill has called. It is destroyed together with this.
class SummonedBike
{
public:
	SummonedBike() = default;
	SummonedBike(const SummonedBike&) = delete;
	~SummonedBike() { Destroy(); }

	// Replaces the previous bike.
	void Summon(IGameObjectFactory& factory, const SceneObject& prefab, const Vector3& place, const Vector3& lookAt, IUnit& unit,
		std::shared_ptr<const DamageObject> kick);
	void Destroy();

	// Puts the bike at a part of the way, from 0 to 1, looking ahead.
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
