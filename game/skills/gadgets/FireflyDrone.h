#pragma once

#include "base/events/Subscription.h"
#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"
#include "game/skills/gadgets/ISummonsManager.h"
#include "game/skills/gadgets/SummonShots.h"

#include <limits>

namespace rooftop {

class IFireflyDroneCheatOptions;
class LineRenderer;
class NavigationAgent;
struct ActiveSkillLaunchedSignal;

// Distances are metres, times seconds.
struct FireflyDroneModel final : SummonModel
{
	// These three are set for each drone when it comes.
	Ref<IUnit> Summoner;
	float ExtraDamage = 0; // added to each shot, but not to rockets
	bool IsRocketShotAvailable = false;

	float MoveSpeed = 0;
	float AngularSpeed = 0;      // degrees a second, while it follows its path
	float StoppingDistance = 0;
	float DesiredDistance = 0;   // metres from its target, each time to another side
	float ChangeDestinationOffsetPeriod = 0;
	float TeleportDistance = 0;  // metres of a jump, where no path leads to the target
	float MaxRotationSpeed = 0;  // degrees a second, while it turns to its target
	float AttackRange = 0;
	float ReloadTime = 0;
	int BreakPriority = 0;
	float SpawnDelay = 0;        // from the start of a fight until it comes
	float DespawnDelay = 0;      // from the end of a fight until it goes
	std::string SpawnEffect;     // shown where it comes, and at both ends of a jump
	Vector3 SpawnEffectOffset;
	LayerMask LaserLayerMask;    // what stops the laser's beam
	float ReachTargetLaserDuration = 0;
	std::string LaunchRocketSkillFamily; // the hero's skills that it supports with a rocket
	std::string RocketExplosionEffect;
	StunTurretShotData RocketData;
	float RocketReloadTime = 0;
	StunTurretShotData ShotData;

	DESCRIBED(FireflyDroneModel)
};

// Comes beside its hero, and then follows its target and shoots: first at enemies whom no other drone has chosen, then at those
// who shoot themselves, then at the farthest. It walks on the ground as others do; only its visible body hangs above that.
class FireflyDrone final : public Component, public IInitializableSummon<FireflyDroneModel>
{
public:
	Ref<SceneObject> Head, Gun, AttackSphere;
	Ref<NavigationAgent> NavMeshAgent;
	Ref<LineRenderer> Laser;

	void Construct(EffectsPoolsManger& effects, const IFireflyDroneCheatOptions& options);

	void Initialize(std::shared_ptr<const FireflyDroneModel> model) override;
	bool IsNeedDestroy() const override { return !_model->Summoner; } // with a summoner, his skill decides
	void Tick(float deltaTime) override;
	void Destroy() override;

	DESCRIBED(FireflyDrone)

private:
	void ShowAttackSphere();
	void ShowSpawnEffect();

	bool HasTarget() const;
	IUnit* FindTarget(const IUnit& hero) const;
	void AimLaser();

	void Move(float deltaTime);
	void JumpToTarget();
	void TurnToTarget(float deltaTime);

	void HearSkill(const ActiveSkillLaunchedSignal& signal);
	bool IsInAttackRange() const;
	void Shoot(IUnit& hero);
	void ShootRocket(IUnit& hero);

	EffectsPoolsManger* _effects = nullptr;
	const IFireflyDroneCheatOptions* _options = nullptr;

	std::shared_ptr<const FireflyDroneModel> _model;
	Subscription _heroSkills;
	Ref<IUnit> _target;
	double _foundTime = 0;
	double _lastShotTime = 0;
	double _lastRocketShotTime = 0;
	bool _needToShootRocket = false;

	Vector3 _destinationOffset;
	double _timeToChangeDestinationOffset = std::numeric_limits<double>::lowest();
	bool _hasDestination = false; // a path was chosen since the last jump
};

} // namespace rooftop
