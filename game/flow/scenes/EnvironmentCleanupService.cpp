/*
 * Empties the scene before the next one is loaded, one step after the other. Tenants let go first,
 * then missions of all kinds are cleared, then cutscenes and the player, and the spawn points
 * last. Most steps are wrapped so that an exception is logged and the following ones still run.
 */
#include "game/flow/scenes/EnvironmentCleanupService.h"

#include "engine/phone/ICrashReporter.h"
#include "game/core/ISceneTenant.h"
#include "game/core/TryTo.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/IPlayerFactory.h"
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
		// Awaited inside the try, since an exception thrown later in the flow arrives here.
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
	for (ISceneTenant& tenant : _tenants)
		TryTo("clear what was kept of the scene", [&] { tenant.LeaveScene(); });
	// One family at a time: the next starts only when the last has finished or failed.
	for (IMissionFamily& family : _families)
		co_await TryToClear("clear missions", family.ClearMissions());
	co_await TryToClear("clear the campaign", _campaign.DestroyMission());
	co_await TryToClear("clear the side mission", _sideMissions.DestroyCurrentMission());
	TryTo("clear what is left of campaign missions", [this] { _campaign.DestroyAllMissionsEnvironments(); });
	TryTo("clear the cutscenes", [this] { _cutscenes.ForceDestroyAllCutscenes(); });
	TryTo("remove the player", [this] { _player.DestroyPlayer(true); });
	// Must stay behind the missions, which still use the points while they are cleared.
	_points.Clear();
	ICrashReporter::Current().LeaveBreadcrumb("End preparing for new scene");
}

} // namespace rooftop
