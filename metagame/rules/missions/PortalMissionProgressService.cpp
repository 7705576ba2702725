/*
 * Feeds the player's current levels into the portal rules and saves after each change. The rules
 * themselves are in PortalMissionProgress.
 */
#include "metagame/rules/missions/PortalMissionProgressService.h"

#include "base/Errors.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/IPortalMissionProgressProvider.h"
#include "metagame/rules/missions/PortalMissionProgress.h"

namespace rooftop {

bool PortalMissionProgressService::CanActivateMission(bool isActivationOnTimer) const
{
	return _progress.Get().CanActivateMission(_campaign.CurrentLevel(), _campaign.CurrentCampaignPlusSideLevel(),
		isActivationOnTimer);
}

void PortalMissionProgressService::ActivateMission(int missionIndex, bool isActivationOnTimer)
{
	// Checked again here, so a caller who skipped CanActivateMission gets an exception and the
	// state stays unchanged.
	if (!CanActivateMission(isActivationOnTimer))
		throw InvalidOperationException("Can't activate portal mission now");
	// The cheat is the same activation and save without the check.
	ActivateMissionByCheat(missionIndex);
}

void PortalMissionProgressService::ActivateMissionByCheat(int missionIndex)
{
	_progress.Get().ActivateMission(missionIndex);
	_storage.Save();
}

void PortalMissionProgressService::CompleteMission()
{
	// The level is read when the portal ends, not when it opened, so levels gained in between do
	// not shorten the wait.
	_progress.Get().CompleteMission(_campaign.CurrentCampaignPlusSideLevel());
	_storage.Save();
}

void PortalMissionProgressService::FailMission()
{
	_progress.Get().FailMission(_campaign.CurrentCampaignPlusSideLevel());
	_storage.Save();
}

} // namespace rooftop
