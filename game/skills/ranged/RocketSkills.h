#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/ranged/CarChaseSkill.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class Projectile;

// Rockets out of a suit. With the stat "ROCKET_SHOOT_SPLASH_RADIUS" of the skill they hit everybody around their target.

struct RocketConfig
{
	SkinnedPoolableElementPreset PoolableElementPreset;
	SkinnedEffectPreset ExplosionSkinnedEffect;
	SkinnedEffectPreset SplashExplosionSkinnedEffect;
	float Lifetime = 0; // seconds until one vanishes
	Vector3 ProjectileScale = Vector3::One;
	float ProjectileSpeed = 0;
	float ProjectileSpeedInSlowMotion = 200; // when shot at a car
	float ProjectileRotationSpeed = 0;       // how quickly it turns after its target

	DESCRIBED(RocketConfig)
};

// Rockets that leave when a clip says so.
struct ProjectileSpawnConfig
{
	AnimatorEventName EventName;
	List<HumanBone> SpawnBones = Empty; // each fires one rocket
	RocketConfig ProjectileConfig;

	DESCRIBED(ProjectileSpawnConfig)
};

// One attack for each tap, at the best target. In a chase the rockets fly at the car.
struct RocketShootSkillModel final : ActiveSkillModel
{
	ComboModel Combo;
	float AnimationDurationScale = 1; // of the last attack
	List<ProjectileSpawnConfig> SpawnConfigs = Empty;
	Vector3 CarBodyOffset;
	bool HasSplash = false;
	float SplashRadius = 0;

	void Check() const { Combo.CheckHasAttacks(1); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RocketShootSkillModel)
};

// All rockets at once: they come down around an enemy, or fly off if there is nobody.
struct RocketRainSkillModel final : ActiveSkillModel
{
	PoolableElementId ProjectileExplosionEffect;
	float ProjectileLifetime = 0;
	PoolableElementId ProjectileKeyId;
	Vector3 ProjectileScale = Vector3::One;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0;
	Vector3 ProjectileExtraRotationWithNoTarget; // degrees from straight ahead
	bool HasSplash = true;
	float SplashRadius = 0;
	float RocketSpreadRadius = 0;
	AnimatorEventName RightRocketShootAnimationEvent;
	AnimatorEventName LeftRocketShootAnimationEvent;
	AnimatorEventName BothRocketsShootAnimationEvent;
	ComboModel Combo; // its single animation; the first attack is for one hand, the second for both

	void Check() const { Combo.CheckHasAttacks(2); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RocketRainSkillModel)
};

class RocketShootSkill final : public CarChaseSkill
{
public:
	RocketShootSkill(IUnit& unit, const RocketShootSkillModel& model, const IConfigProviderService& configs,
		const IWebPositionProvider& web, const IMissionCarsRepository& cars)
		: CarChaseSkill(unit, model, configs, web, cars), _model(model) {}

	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	void TurnToAim();
	void Fire(const RocketConfig& rocket, HumanBone from);
	IUnit* FirstFound() const; // the best target that still exists

	const RocketShootSkillModel& _model;
	int _currentAttack = 0;
	int _requestedShots = 0;
	bool _isPressed = false;
};

class RocketRainSkill final : public AbstractActiveSkill
{
public:
	RocketRainSkill(IUnit& unit, const RocketRainSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	void Fire(HumanBone hand, const DamageObject& attack);

	const RocketRainSkillModel& _model;
};

} // namespace rooftop
