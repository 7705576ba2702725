#include "tests/play/Leftovers.h"

#include "engine/scene/Scene.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/IBeaconService.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/ISceneService.h"
#include "game/interactions/objects/ArenaInteractableObject.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/movement/IUnitBody.h"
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
		const auto done = game.Get<IDazuCampMissionProgressService>()->CompletedMissions().Items();
		const SceneId scene = services.Resolve<ISceneService>().CurrentSceneId();
		for (const DazuCampMissionDatabaseEntity* camp : services.Resolve<const IDazuCampMissionDatabase>().Get(scene))
			if (!std::ranges::count(done, camp->Index))
			{
				Camps.insert(std::string(camp->MissionPrefab.View()) + "(Clone)");
				Points.insert(camp->MissionPoint);
			}
	}

	void Add(const std::shared_ptr<const IMissionInfo>& mission)
	{
		if (!mission)
			return;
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
	Standing standing(game);
	std::vector<std::string> leftovers;
	for (const SceneObject& top : Scenes::Current().Active().Objects())
	{
		for (const auto* mission : top.FindAllInChildren<MissionEnvironment>())
			if (!standing.Places.contains(&mission->Object()) && !standing.Camps.contains(mission->Object().Name()))
				leftovers.push_back("the place " + mission->Object().Path());
		for (const auto* gate : top.FindAllInChildren<ArenaInteractableObject>())
			standing.Points.insert(gate->ArenaSpawnPointId);
	}
	for (const Ref<IUnit>& enemy : services.Resolve<IActiveEnemyProvider>().AllEnemies())
		if (const std::string group(enemy->EnemyController()->EnemyGroup().View());
			!standing.Groups.contains(group) && enemy->Body().Transform().IsActive()) // those of a lost camp wait, hidden
			leftovers.push_back("an enemy of " + group);

	std::vector<Vector3> places;
	for (const SpawnPointId& point : standing.Points)
		places.push_back(services.Resolve<ISpawnPointsProvider>().Get(point).Position());
	const auto isKnown = [&](const Vector3& place) {
		return std::ranges::any_of(places, [&](const Vector3& known) { return Distance(known, place) < 3; });
	};
	const auto marks = services.Resolve<IWindowProvider>().GetPopup<IndicatorsPopupViewModel>(true);
	for (const auto& mark : marks->Indicators)
		if (mark->MissionType != MissionType::ChaseCar // which moves
			&& (!mark->Target.Value() || !isKnown(mark->Target.Value()->Position())))
			leftovers.push_back("the mark " + mark->Id.Value());
	for (const BeaconPlace& beacon : services.Resolve<IBeaconService>().Places())
		if (!isKnown(beacon.Position))
			leftovers.push_back(Format("a beacon at {0}", beacon.Position));
	return leftovers;
}

} // namespace rooftop
