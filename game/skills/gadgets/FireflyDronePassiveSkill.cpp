/*
 * Keeps one to three drones beside a unit while it fights. OnTick drives it all: it counts the
 * time in and out of battle, and calls Spawn or Despawn once the model's delays have passed. Spawn
 * remembers the upgrades that it used, so that a later change of stats replaces the drones.
 */
#include "game/skills/gadgets/FireflyDronePassiveSkill.h"

#include "base/records/Copy.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(FireflyDronePassiveSkillModel, PassiveSkillModel, FireflyDroneModel)
MAKES(FireflyDronePassiveSkillModel, FireflyDronePassiveSkill)

static std::span<const float> GetSpawnAngles(int droneCount)
{
	// The arrays are static because the returned span only points at them. A count of 2 takes the
	// second entry, one drone on each side; 0 counts as 1, and 5 as 3.
	static constexpr float one[] = {0}, two[] = {-90, 90}, three[] = {-90, 0, 90};
	static constexpr std::span<const float> all[] = {one, two, three};
	return all[std::clamp(droneCount, 1, 3) - 1];
}

void FireflyDronePassiveSkill::OnTick(float step)
{
	if (!IsActive())
		return;
	if (_isSpawned && !_summons.HasAny<FireflyDroneModel>()) // the drones have gone with their mission
	{
		_isSpawned = false;
		_inBattleTime = 0;
	}
	if (_isSpawned && GetUpgrades() != _lastSpawned)
	{
		// Despawn has to come first, since Spawn does nothing while _isSpawned is set.
		Despawn();
		Spawn();
	}
	if (Unit().State().InBattle().Value())
	{
		// The time is tested before the step is added: with a delay of 1 and steps of 0.5 the
		// ticks see 0, 0.5 and 1, so the third one spawns.
		if (_inBattleTime >= _model.SpawnDelay)
			Spawn();
		_notInBattleTime = 0;
		_inBattleTime += step;
	}
	else
	{
		if (_notInBattleTime >= _model.DespawnDelay)
			Despawn();
		_inBattleTime = 0;
		_notInBattleTime += step;
	}
}

FireflyDronePassiveSkill::Upgrades FireflyDronePassiveSkill::GetUpgrades() const
{
	const IUnitStats& stats = Unit().Stats();
	return {.DroneCount = static_cast<int>(stats.GetStat(StatsUtility::GadgetFireflyDroneCount)) + 1,
		.ExtraShotDamage = stats.GetStat(StatsUtility::GadgetFireflyDroneStrength),
		.IsRocketShotAvailable = stats.GetStat(StatsUtility::GadgetFireflyDroneRocketShot) > 0};
}

void FireflyDronePassiveSkill::Spawn()
{
	if (_isSpawned)
		return;
	_lastSpawned = GetUpgrades();
	for (float angle : GetSpawnAngles(_lastSpawned.DroneCount))
		SpawnDrone(angle, _lastSpawned);
}

// Puts a drone at this side of the hero, if there is ground.
void FireflyDronePassiveSkill::SpawnDrone(float angle, const Upgrades& upgrades)
{
	const IUnitBody& body = Unit().Body();
	const Vector3 above =
		body.Position() + Quaternion::FromAxis(Vector3::Up, angle) * body.Forward() + Vector3::Up;
	const auto ground = Physics::Current().CastRay({above, -Vector3::Up}, std::numeric_limits<float>::infinity(),
		Layers::Current().Mask({LayerName::Stage, LayerName::Environment}));
	if (!ground)
		return;
	const std::shared_ptr<FireflyDroneModel> drone = CopyOf(_model).Share();
	drone->Summoner = Unit();
	drone->ExtraDamage = upgrades.ExtraShotDamage;
	drone->IsRocketShotAvailable = upgrades.IsRocketShotAvailable;
	_summons.Spawn<FireflyDroneModel>(above - Vector3::Up * ground->Distance, body.Transform().Rotation(), drone);
	// Set only once a drone has a place, so if none finds ground, OnTick tries again at the next
	// tick of the fight.
	_isSpawned = true;
}

void FireflyDronePassiveSkill::Despawn()
{
	if (std::exchange(_isSpawned, false))
		_summons.DestroyAll<FireflyDroneModel>();
}

} // namespace rooftop
