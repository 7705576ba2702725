#pragma once

#include "engine/scene/LayerMask.h"
#include "engine/scene/Placement.h"
#include "game/audio/SoundKey.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"

namespace rooftop {

class ICombatMessagesReceiver;
class WeaponController;

// Aims the gun in the unit's hand at its target for a while and fires a burst. A target that evades in time is missed, and one
// that comes too near is struck instead. Each event "shoot" of the clips fires a bullet.
struct WeaponShootSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo AimAnimation;
	SoundKey AimSound;
	float AimDuration = 0;
	float ShootDelay = 0.5f;        // seconds until it fires at a target that evades
	float SpreadRadius = 0;         // how far shots stray
	float SpreadDistance = 0;       // at this distance
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotateSpeed = 0; // how quickly shots turn after their target
	int ShootLoops = 1;              // times that the animation of `BulletDamage` is played
	float ShootLoopDelay = 0;        // seconds after each loop
	DamageObject BulletDamage;
	AnimatorTriggerInfo ReloadAnimation; // after each burst, if there is one
	float ReloadExitDelay = 0;
	List<DamageObject> CounterAttacks = Empty; // one of them is drawn
	float DistanceForCounterAttack = 1.3f;     // metres between the bodies
	float CounterAttackExitDelay = 0;
	LayerMask ObstaclesLayer;        // what may hide the target

	void Check() const;
	float AttackImpact() const override { return BulletDamage.Damage * static_cast<float>(ShootLoops); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WeaponShootSkillModel)
};

class WeaponShootSkill final : public TargetFromTokenSkill
{
public:
	WeaponShootSkill(IUnit& unit, const WeaponShootSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players, ICombatMessagesReceiver& messages)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model), _messages(messages) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	enum class Stage { Aim, Shoot, Reload, CounterAttack, End };

	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<Stage> Aim();
	Flow<Stage> Shoot();
	Flow<Stage> Reload();
	Flow<Stage> StrikeBack();

	Vector3 AimPoint() const;
	void PointGunAt(const Vector3& point);
	void ResetAim();
	void Fire();

	bool HasGun() const; // the gun is still in the unit's hand
	bool IsWithinReach() const;
	bool IsTargetClose() const; // and the unit has a counter attack
	bool IsTargetEvading() const;

	const WeaponShootSkillModel& _model;
	ICombatMessagesReceiver& _messages;

	Stage _firstStage = Stage::Aim;
	Ref<WeaponController> _gun;
	Placement _gunInHand;
	const DamageObject* _counterAttack = nullptr; // one of the model's
	bool _mustHit = false; // if false, the burst goes past everybody
};

} // namespace rooftop
