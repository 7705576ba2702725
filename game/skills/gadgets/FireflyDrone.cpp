/*
 * Runs a drone that picks an enemy of its summoner, flies round him and shoots. Tick is the
 * centre: it looks for a target when there is none, points the laser, and then does one thing,
 * either a rocket, a plain shot or a move. HearSkill doesn't fire by itself but sets a flag that a
 * later Tick acts on. Construct and Initialize have to come before the first Tick, because the
 * options and the model are used there without a check. The target carries an attribute that tells
 * other drones he is taken.
 */
#include "game/skills/gadgets/FireflyDrone.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/assets/ContentRule.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/physics/Physics.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/Projectile.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IFireflyDroneCheatOptions.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectsPoolsManger.h"

#include <algorithm>
#include <array>

namespace rooftop {

DESCRIBE_DERIVED(FireflyDroneModel, SummonModel, (Summoner, NotSaved), (ExtraDamage, NotSaved),
	(IsRocketShotAvailable, NotSaved), MoveSpeed, AngularSpeed, StoppingDistance, DesiredDistance,
	ChangeDestinationOffsetPeriod, TeleportDistance, MaxRotationSpeed, AttackRange, ReloadTime, BreakPriority, SpawnDelay,
	DespawnDelay, SpawnEffect, SpawnEffectOffset, LaserLayerMask, ReachTargetLaserDuration, LaunchRocketSkillFamily,
	RocketExplosionEffect, RocketData, RocketReloadTime, ShotData)
RULE(FireflyDroneModel, SpawnEffect, Names("pool"))
RULE(FireflyDroneModel, RocketExplosionEffect, Names("pool"))
DESCRIBE_DERIVED(FireflyDrone, Component, Head, Gun, AttackSphere, NavMeshAgent, Laser)

void FireflyDrone::Construct(EffectsPoolsManger& effects, const IFireflyDroneCheatOptions& options)
{
	_effects = &effects;
	_options = &options;
}

void FireflyDrone::Initialize(std::shared_ptr<const FireflyDroneModel> model)
{
	_model = std::move(model);
	// Counts as a shot, so the first real one comes only after ReloadTime.
	_lastShotTime = GameTime();
	NavMeshAgent->Speed = _model->MoveSpeed;
	NavMeshAgent->AngularSpeed = _model->AngularSpeed;
	NavMeshAgent->StoppingDistance = _model->StoppingDistance;
	// TurnToTarget sets the rotation, so the agent must not turn the drone as well.
	NavMeshAgent->UpdatesRotation = false;
	NavMeshAgent->Warp(Object().Position());
	Laser->SetEnabled(false);
	ShowSpawnEffect();
	if (_model->Summoner)
		_heroSkills = _model->Summoner->Events().Subscribe<ActiveSkillLaunchedSignal>(
			[this](const ActiveSkillLaunchedSignal& signal) { HearSkill(signal); });
}

void FireflyDrone::Tick(float deltaTime)
{
	ShowAttackSphere();
	IUnit* hero = _model->Summoner.Get();
	if (!HasTarget() && hero)
	{
		_target = FindTarget(*hero);
		_foundTime = GameTime();
	}
	// Called before the return below, so that the beam is switched off when there is no target.
	AimLaser();
	if (!_target || !hero)
		return;
	// A rocket goes first and regardless of the range; a plain shot waits for both range and
	// reload.
	if (_needToShootRocket)
		ShootRocket(*hero);
	else if (IsInAttackRange() && GameTime() > _lastShotTime + _model->ReloadTime)
		Shoot(*hero);
	else
		Move(deltaTime);
}

void FireflyDrone::Destroy()
{
	// Gives the mark back, or other drones would still rank this enemy as taken.
	if (_target)
		_target->State().Attributes().TryRemove(UnitAttribute::TargetedByFireflyDrone);
	ShowSpawnEffect();
	Object().Destroy();
}

void FireflyDrone::ShowAttackSphere()
{
	if (_options->ShowAttackSphere() == AttackSphere->IsActive())
		return;
	AttackSphere->SetLocalScale(Vector3::One * (2 * _model->AttackRange));
	AttackSphere->SetActive(_options->ShowAttackSphere());
}

void FireflyDrone::ShowSpawnEffect()
{
	PlayEffect(*_effects, _model->SpawnEffect, Head->Position() + _model->SpawnEffectOffset);
}

// --- Whom it attacks

bool FireflyDrone::HasTarget() const { return _target && _target->State().Health().Value() >= 1; }

// Gives each fitting enemy a rank, and the lowest wins. The group comes first: free range, melee
// and boss enemies get 0, 1 and 2, and taken ones 3, 4 and 5, so a free boss goes before a taken
// range enemy. Between equal numbers the second part decides, which is smaller the farther he is
// from the hero. Enemies without agro, health or one of the three groups are left out. The winner
// is marked at once; null means that nobody fits.
IUnit* FireflyDrone::FindTarget(const IUnit& hero) const
{
	static const std::array Groups{BotGroupId::Range, BotGroupId::Melee, BotGroupId::Boss};
	IUnit* best = nullptr;
	// One past the worst group number, 5, so the first enemy that fits gets in whatever his
	// distance.
	auto bestRank = std::pair(2 * Groups.size(), 0.0f);
	for (const Ref<IEnemyController>& enemy : hero.CombatManager().EnemyProvider().ActiveEnemy())
	{
		const EnemyBehaviourConfig* behaviour = enemy ? enemy->BehaviourConfig() : nullptr;
		if (!behaviour)
			continue;
		IUnit& unit = enemy->Unit();
		if (!unit.State().HasAgro() || unit.State().Health().Value() <= 0)
			continue;
		const auto group = std::ranges::find(Groups, behaviour->GroupId);
		if (group == Groups.end())
			continue;
		const bool isTaken = unit.State().Attributes().Has(UnitAttribute::TargetedByFireflyDrone);
		const std::pair rank(static_cast<std::size_t>(group - Groups.begin()) + (isTaken ? Groups.size() : 0),
			-Distance(unit.Body().Position(), hero.Body().Position()));
		if (rank >= bestRank)
			continue;
		best = &unit;
		bestRank = rank;
	}
	if (best)
		best->State().Attributes().TryApply(UnitAttribute::TargetedByFireflyDrone);
	return best;
}

// The laser's beam grows towards the target, faster and faster, and then goes on to whatever is behind him.
void FireflyDrone::AimLaser()
{
	const SceneObject* chest = _target ? _target->Skin().GetBone(HumanBone::Chest) : nullptr;
	if (!chest)
		return Laser->SetEnabled(false);
	constexpr float MaxRayDistance = 100;
	constexpr float Depth = 0.5f; // metres that the beam's tip reaches into whatever it hits
	Laser->SetEnabled(true);
	const Vector3 start = Laser->Object().Position();
	const Vector3 direction = (chest->Position() - start).Normalized();
	const auto hit = Physics::Current().CastRay({start, direction}, MaxRayDistance, _model->LaserLayerMask);
	const float length = hit ? hit->Distance + Depth : MaxRayDistance;
	// Half-way through the duration the part is 0.5 and its square 0.25: a hit at 9.5 m gives a
	// length of 10 m and a beam of 2.5 m.
	const float part = Clamp01(static_cast<float>(GameTime() - _foundTime) / _model->ReachTargetLaserDuration);
	Laser->Points.resize(2);
	Laser->Points[0] = start;
	Laser->Points[1] = start + direction * (length * part * part);
}

// --- Where it flies

void FireflyDrone::Move(float deltaTime)
{
	if (NavMeshAgent->IsPathPending())
		return;
	// The path's status is judged only once a destination has been set; until then there is no
	// path of Move's to judge.
	if (_hasDestination && NavMeshAgent->Status() != PathStatus::Complete && !IsInAttackRange())
		return JumpToTarget();
	if (GameTime() > _timeToChangeDestinationOffset)
	{
		// A random point on a circle around the target, level with him; a new one each period
		// keeps the drone from hanging in one place.
		const float degrees = RandomServiceProvider::GetDefault()->Range(0.0f, 360.0f);
		_destinationOffset = Quaternion::FromAxis(Vector3::Up, degrees) * Vector3::Forward * _model->DesiredDistance;
		_timeToChangeDestinationOffset = GameTime() + _model->ChangeDestinationOffsetPeriod;
	}
	constexpr float Near = 0.3f; // metres; if the destination has moved no farther, the old path will do
	const Vector3 destination = _target->Body().Position() + _destinationOffset;
	if (!_hasDestination || Distance(destination, NavMeshAgent->Destination()) > Near)
		NavMeshAgent->SetDestination(destination);
	_hasDestination = true;
	TurnToTarget(deltaTime);
}

// For targets whom no path leads to, such as somebody on a roof.
void FireflyDrone::JumpToTarget()
{
	ShowSpawnEffect();
	// At most TeleportDistance in one jump: with 5 m and a target 12 m away, 7 m are left.
	NavMeshAgent->Warp(MoveTowards(Object().Position(), _target->Body().Position(), _model->TeleportDistance));
	// Makes the next Move ask for a path from the new place before the drone may jump again.
	_hasDestination = false;
	ShowSpawnEffect();
}

void FireflyDrone::TurnToTarget(float deltaTime)
{
	Vector3 way = _target->Body().Position() - Object().Position();
	// Height is dropped, so the drone turns but doesn't tilt. Straight above or below the target
	// no direction is left, and the rotation stays.
	way.y = 0;
	if (way != Vector3::Zero)
		Object().SetRotation(
			RotateTowards(Object().Rotation(), Quaternion::Look(way), _model->MaxRotationSpeed * deltaTime));
}

// --- How it shoots

void FireflyDrone::HearSkill(const ActiveSkillLaunchedSignal& signal)
{
	if (!_model->IsRocketShotAvailable)
		return;
	const bool isLaunched =
		signal.LaunchStatus == SkillLaunchStatus::Success || signal.LaunchStatus == SkillLaunchStatus::Update;
	_needToShootRocket = isLaunched && signal.Skill && signal.Skill->Family() == _model->LaunchRocketSkillFamily
		&& GameTime() > _lastRocketShotTime + _model->RocketReloadTime;
}

bool FireflyDrone::IsInAttackRange() const
{
	return Distance(Object().Position(), _target->Body().Position()) < _model->AttackRange;
}

void FireflyDrone::Shoot(IUnit& hero)
{
	_lastShotTime = GameTime();
	const auto damage = ConstructDamage(_model->ShotData.Damage, hero, _model->BreakPriority);
	// Only plain shots get the extra damage; the rocket goes without.
	damage->Damage += _model->ExtraDamage;
	Fire(_model->ShotData, *damage, *Gun, *_target);
}

void FireflyDrone::ShootRocket(IUnit& hero)
{
	_needToShootRocket = false;
	// A rocket also starts the plain shot's reload.
	_lastShotTime = _lastRocketShotTime = GameTime();
	const auto damage = ConstructDamage(_model->RocketData.Damage, hero, _model->BreakPriority);
	Fire(_model->RocketData, *damage, *Gun, *_target).SetExplosionEffect(PoolableElementId(_model->RocketExplosionEffect));
}

} // namespace rooftop
