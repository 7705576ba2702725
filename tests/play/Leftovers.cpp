/*
 * Compares a running game with what its current missions account for, and reports the differences
 * as short readable strings. Standing gathers the places, camp names, enemy groups and spawn
 * points that current missions explain; FindLeftovers then looks in the active scene for anything
 * outside these sets, while FindTaken checks that the hero, time, camera, music, buttons, roads
 * and traffic lights are as free play needs them. Each call builds its own Standing, so an answer
 * holds only for the moment of the call. An empty vector means that nothing was found.
 */
#include "tests/play/Leftovers.h"

#include "app/player/PhoneHands.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/MusicTheme.h"
#include "game/camera/IBeaconService.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/roads/RoadSystem.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/city/roads/TrafficLightController.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/ISceneService.h"
#include "game/interactions/objects/ArenaInteractableObject.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/missions/IDazuCampMissionProgressService.h"
#include "tests/play/PlayedGame.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

#include <algorithm>
#include <set>
#include <unordered_set>

namespace rooftop {

namespace {

// All missions that may stand in the town now.
struct Standing
{
	explicit Standing(PlayedGame& game)
	{
		Container& services = game.Engine.Services();
		Add(services.Resolve<ICampaignMissionInfoProvider>().CurrentMissionInfo());
		Add(services.Resolve<ISideMissionInfoProvider>().CurrentMissionInfo());
		Add(services.Resolve<IEncounterMissionInfoProvider>().CurrentMissionInfo());
		Add(services.Resolve<IPortalMissionInfoProvider>().CurrentMissionInfo());
		for (const auto& mission : services.Resolve<IEventMissionInfoProvider>().MissionInfos())
			Add(mission);
		// Camps don't come as mission infos, so they are worked out: those the database lists for
		// the current scene, less those whose index is among the completed.
		const auto done = game.Get<IDazuCampMissionProgressService>()->CompletedMissions().Items();
		const SceneId scene = services.Resolve<ISceneService>().CurrentSceneId();
		for (const DazuCampMissionDatabaseEntity* camp : services.Resolve<const IDazuCampMissionDatabase>().Get(scene))
			if (!std::ranges::count(done, camp->Index))
			{
				// A camp is known by name only, and the object made from its prefab carries this
				// suffix, so the name must be built the same way here to match.
				Camps.insert(std::string(camp->MissionPrefab.View()) + "(Clone)");
				Points.insert(camp->MissionPoint);
			}
	}

	void Add(const std::shared_ptr<const IMissionInfo>& mission)
	{
		// A provider without a current mission gives null, which adds nothing to the sets.
		if (!mission)
			return;
		// Compared by address, so a second copy of the same environment still counts as a
		// leftover.
		Places.insert(mission->MissionEnvironmentGameObject().Get());
		Groups.insert(std::string(mission->MissionEnvironmentId().View()));
		Points.insert(mission->MissionStartPoint());
	}

	std::set<const SceneObject*> Places;
	std::set<std::string> Camps;
	std::set<std::string> Groups;
	std::unordered_set<SpawnPointId> Points;
};

} // namespace

std::vector<std::string> FindLeftovers(PlayedGame& game)
{
	Container& services = game.Engine.Services();
	// Not const, because the points of the arena gates join it during the walk through the scene.
	Standing standing(game);
	std::vector<std::string> leftovers;
	for (const SceneObject& top : Scenes::Current().Active().Objects())
	{
		for (const auto* mission : top.FindAllInChildren<MissionEnvironment>())
			if (!standing.Places.contains(&mission->Object()) && !standing.Camps.contains(mission->Object().Name()))
				leftovers.push_back("the place " + mission->Object().Path());
		// Has to be done before the points are turned into positions below, or the marks and
		// beacons at the gates would be reported.
		for (const auto* gate : top.FindAllInChildren<ArenaInteractableObject>())
			standing.Points.insert(gate->ArenaSpawnPointId);
	}
	// An enemy belongs to a mission when his group has the same text as the mission's environment
	// id.
	for (const Ref<IUnit>& enemy : services.Resolve<IActiveEnemyProvider>().AllEnemies())
		if (const std::string group(enemy->EnemyController()->EnemyGroup().View());
			!standing.Groups.contains(group) && enemy->Body().Transform().IsActive()) // those of a lost camp wait, hidden
			leftovers.push_back("an enemy of " + group);

	std::vector<Vector3> places;
	for (const SpawnPointId& point : standing.Points)
		places.push_back(services.Resolve<ISpawnPointsProvider>().Get(point).Position());
	const auto isKnown = [&](const Vector3& place) {
		// The limit is strict: a mark 2.9 from a known point belongs to it, one at exactly 3
		// doesn't.
		return std::ranges::any_of(places, [&](const Vector3& known) { return Distance(known, place) < 3; });
	};
	const auto marks = services.Resolve<IWindowProvider>().GetPopup<IndicatorsPopupViewModel>(true);
	// A mark without a target is reported too; testing that first keeps the position from being
	// read through null.
	for (const auto& mark : marks->Indicators)
		if (mark->MissionType != MissionType::ChaseCar            // which moves
			&& mark->IndicatorType != IndicatorType::ChestLootBox // which the hero's sense has found
			&& (!mark->Target.Value() || !isKnown(mark->Target.Value()->Position())))
			leftovers.push_back("the mark " + mark->Id.Value());
	for (const BeaconPlace& beacon : services.Resolve<IBeaconService>().Places())
		if (!isKnown(beacon.Position))
			leftovers.push_back(Format("a beacon at {0}", beacon.Position));
	return leftovers;
}

std::vector<std::string> FindTaken(PlayedGame& game)
{
	Container& services = game.Engine.Services();
	std::vector<std::string> taken;
	// Failed checks are added in the order they are made, so the result reads in that order.
	const auto need = [&](bool isThere, const char* what) {
		if (!isThere)
			taken.emplace_back(what);
	};
	const IUnit* hero = game.Hero();
	// The chain stops at the first failure, so a missing hero is reported as lost control and
	// isn't read through.
	need(hero && hero->IsActive() && !hero->State().DisableMovementInput() && !hero->State().DisableSkillInput()
			&& !hero->State().Attributes().Has(UnitAttribute::CinematicPlaying),
		"control of the hero");
	// Slowed time counts as taken just as stopped time does.
	need(FrameLoop::Current().Time().TimeScale() == 1, "time");
	need(services.Resolve<ICameraManager>().GetCamera(CameraType::Game)->IsActive(), "the camera");
	need(services.Resolve<IMusicManager>().Audio() == MusicTheme::Default, "the town's music");
	PhoneHands hands(0);
	need(hands.FindButton("Joystick") && hands.FindButton("SkillAttack"), "buttons");

	const auto& masks = services.Resolve<RoadsSystemService>();
	std::vector<Vector3> fights; // which close the streets around them
	// The temporary Standing lives until the loop ends, because the loop's reference to its member
	// extends its life.
	for (const SpawnPointId& point : Standing(game).Points)
		fights.push_back(services.Resolve<ISpawnPointsProvider>().Get(point).Position());
	const auto isBesideAFight = [&](const Road& road) {
		return std::ranges::any_of(fights, [&](const Vector3& fight) {
			// Measured to the nearest point of a lane, so a long road counts even if only its
			// middle passes within 30 of the fight.
			return std::ranges::any_of(
				road.Lanes, [&](const RoadLane& lane) { return Distance(lane.GetClosestPoint(fight), fight) < 30; });
		});
	};
	const auto* roads = Scenes::Current().Find<RoadSystem>();
	need(roads && std::ranges::all_of(roads->Roads(), [&](const auto& road) {
		// A fight excuses a stopped road, but not one without a free lane for this car type.
		return masks.GetRoadMask(CarType::Base, *road).AnyLaneAvailable() && (!road->IsStopped || isBesideAFight(*road));
	}), "open roads");
	for (const SceneObject& top : Scenes::Current().Active().Objects())
		for (const auto* light : top.FindAllInChildren<TrafficLightController>())
			if (light->SwitchTime() > FrameLoop::Current().Time().UnscaledTime() + 600)
				return need(false, "traffic lights"), taken;
	return taken;
}

} // namespace rooftop
