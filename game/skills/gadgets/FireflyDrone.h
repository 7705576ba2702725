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
	// Of this one drone.
	Ref<IUnit> Summoner;
	float ExtraDamage = 0; // of each shot but rockets
	bool IsRocketShotAvailable = false;

	float MoveSpeed = 0;
	float AngularSpeed = 0;      // degrees a second, of its way
	float StoppingDistance = 0;
	float DesiredDistance = 0;   // from its target; now on one side and now on another
	float ChangeDestinationOffsetPeriod = 0;
	float TeleportDistance = 0;  // that it jumps where no path leads
	float MaxRotationSpeed = 0;  // degrees a second, of its body
	float AttackRange = 0;
	float ReloadTime = 0;
	int BreakPriority = 0;
	float SpawnDelay = 0;        // in a fight, until it comes
	float DespawnDelay = 0;      // after one, until it goes
	std::string SpawnEffect;     // also where it jumps
	Vector3 SpawnEffectOffset;
	LayerMask LaserLayerMask;    // what the laser ends at
	float ReachTargetLaserDuration = 0;
	std::string LaunchRocketSkillFamily; // its hero's skills that it helps with a rocket
	std::string RocketExplosionEffect;
	StunTurretShotData RocketData;
	float RocketReloadTime = 0;
	StunTurretShotData ShotData;

	DESCRIBED(FireflyDroneModel)
};

// Flies beside its hero and shoots at whoever attacks from farthest away. It walks over the ground as others do; what is seen
// of it hangs above that.
class FireflyDrone final : public Component, public IInitializableSummon<FireflyDroneModel>
{
public:
	Ref<SceneObject> Head, Gun, AttackSphere;
	Ref<NavigationAgent> NavMeshAgent;
	Ref<LineRenderer> Laser;

	void Construct(EffectsPoolsManger& effects, const IFireflyDroneCheatOptions& options);

	void Initialize(std::shared_ptr<const FireflyDroneModel> model) override;
	bool IsNeedDestroy() const override { return !_model->Summoner; } // otherwise its skill decides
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
	bool _hasDestination = false; // since it was put where it is
};

} // namespace rooftop
