/*
 * Turns a tester's choice of unit groups into a mission standing in the current scene. The
 * template is instantiated first, then its fight config is filled with the chosen enemies, and
 * only then is it wrapped in a MissionInfo. The mission object is new at each call, while the
 * spawn point is shared by the calls within one scene.
 */
#include "game/missions/debug/DebugMissionGenerator.h"

#include "base/Errors.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "engine/scene/Scenes.h"
#include "game/missions/DebugMissionConfiguration.h"
#include "game/missions/debug/DebugFightMissionConfig.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/units/IUnitsDatabase.h"

namespace rooftop {

namespace {

constexpr const char* Name = "DebugMission";

} // namespace

std::shared_ptr<const IMissionInfo> DebugMissionGenerator::CreateMission(const Vector3& position, const Vector3& player,
	const std::vector<DebugMissionUnitGroup>& groups)
{
	List<WaveUnitGroupConfig> enemies = Empty;
	for (const DebugMissionUnitGroup& group : groups)
		enemies.Add({group.Count, _units.Get(UnitId(group.UnitId))});

	Scenes& scenes = Scenes::Current();
	// The reference empties when its scene goes, so the first mission in a new scene makes another
	// one.
	if (!_spawnPoint)
		_spawnPoint = scenes.Instantiate(*_config.SpawnPointPrefab, {.Services = &_services});
	SceneObject& object = scenes.Instantiate(*_config.MissionEnvironmentPrefab,
		{.Position = position, .Rotation = Quaternion::Look(player - position), .Services = &_services});
	auto* place = object.Find<MissionEnvironment>();
	auto* fight = place ? dynamic_cast<DebugFightMissionConfig*>(place->MissionConfig.Get()) : nullptr;
	// Catches a template without a MissionEnvironment as well as one with another kind of config,
	// so `place` can be dereferenced below.
	if (!fight)
		throw InvalidOperationException("The template of testers' missions has no DebugFightMissionConfig.");
	// The groups have two readers: AddPhases passes this copy to the health phase, and the list
	// below tells the first wave whom to spawn.
	fight->UnitGroups = List(groups);
	fight->FightMissionConfig->Waves[0].ActionPoints[0]->UnitGroupConfigs = std::move(enemies);
	return std::make_shared<MissionInfo>(
		MissionPlan{.Family = MissionFamily::Debug, .StartPoint = SpawnPointId(Name)}, MissionEnvironmentId(Name), *place);
}

} // namespace rooftop
