#include "game/flow/scenes/EnvironmentCleanupService.h"

#include "engine/phone/ICrashReporter.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/ICityCrowdService.h"
#include "game/city/IDistrictAreas.h"
#include "game/city/ISceneGridService.h"
#include "game/city/ISuitcases.h"
#include "game/core/TryTo.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/IPlayerFactory.h"
#include "game/flow/scenes/LevelEnvironment.h"
#include "game/interactions/IInteractableObjectIndicatorsService.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/IMissionFamily.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/ISpawnPointsProvider.h"

namespace rooftop {

namespace {

// What fails is logged: the next scene comes all the same.
Flow<> TryToClear(std::string_view what, Flow<> clear)
{
	try
	{
		co_await std::move(clear);
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), what);
	}
}

} // namespace

Flow<> EnvironmentCleanupService::PrepareForNewScene()
{
	ICrashReporter::Current().LeaveBreadcrumb("Start preparing for new scene...");
	TryTo("clear the city", [this] {
		_grid.SetActive(false);
		_grid.RemoveGrid();
		_things.Clear();
		_cars.Clear();
		_crowd.Clear();
		_volumes.Clear();
		_lockers.Clear();
		_bubbles.DestroyAll();
		_environment.Clear();
	});
	for (IMissionFamily& family : _families)
		co_await TryToClear("clear missions", family.ClearMissions());
	co_await TryToClear("clear the campaign", _campaign.DestroyMission());
	co_await TryToClear("clear the side mission", _sideMissions.DestroyCurrentMission());
	TryTo("clear the stage", [this] {
		_campaign.DestroyAllMissionsEnvironments();
		_cutscenes.ForceDestroyAllCutscenes();
		_player.DestroyPlayer(true);
		_points.Clear();
		_suitcases.ForceDestroySuitcases();
	});
	ICrashReporter::Current().LeaveBreadcrumb("End preparing for new scene");
}

} // namespace rooftop
