#include "game/flow/campaign/MissionCleanup.h"

#include "game/flow/ICutsceneManager.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/ScreenHelper.h"

namespace rooftop {

Flow<> MissionCleanup::Remove()
{
	if (_sideMission.CurrentMissionLoop())
		co_await _sideMissions.DestroyCurrentMission();
	else
		co_await _campaign.DestroyMission();
}

// Cutscenes go last, or a mission that waits for the end of one would be won.
Flow<> MissionCleanup::Run()
{
	co_await _campaign.DestroyMission();
	co_await _sideMissions.DestroyCurrentMission();
	_cutscenes.ForceDestroyAllCutscenes();
	SetActiveScreens(_windows, MissionScreens(ScreenShowType::MakeVisible)); // which a cutscene may have hidden
}

void MissionCleanup::RemoveRuins() { _campaign.DestroyAllMissionsEnvironments(); }

} // namespace rooftop
