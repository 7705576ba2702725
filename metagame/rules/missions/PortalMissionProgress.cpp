/*
 * Decides when a portal may open and records how it ends. Activation sets a flag that blocks the
 * next one; completion and failure both clear it and note the level reached, from which the wait
 * for the next portal is measured. The levels are passed in by the caller, who also has to save.
 */
#include "metagame/rules/missions/PortalMissionProgress.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/config/missions/IPortalMissionConfiguration.h"
#include "metagame/state/PortalMissionProgressState.h"

namespace rooftop {

PortalMissionProgress::PortalMissionProgress(std::shared_ptr<PortalMissionProgressState> state,
	const IPortalMissionConfiguration& configuration) : _state(std::move(state)), _configuration(configuration)
{
	// The other methods use the state without a test, so null is stopped here.
	AssertUtils::NotNull(_state, "state");
}

bool PortalMissionProgress::HasActiveMission() const { return _state->HasActiveMission; }
int PortalMissionProgress::LastActivatedMissionIndex() const { return _state->LastActivatedMissionIndex; }
int PortalMissionProgress::ActivatedMissionsCount() const { return _state->ActivatedMissionsCount; }
int PortalMissionProgress::CompletedMissionsCount() const { return _state->CompletedMissionsCount; }

int PortalMissionProgress::CampaignPlusSideLevelLastPortalPlayed() const
{
	return _state->CampaignPlusSideLevelLastPortalPlayed;
}

bool PortalMissionProgress::CanActivateMission(int currentCampaignLevel, int currentCampaignPlusSideLevel,
	bool isActivationOnTimer) const
{
	if (HasActiveMission())
		return false;
	// The timer has a campaign level requirement of its own and ignores the interval since the
	// last portal.
	if (isActivationOnTimer)
		return currentCampaignLevel >= _configuration.ActivationTimerCampaignLevelRequired();

	// 0 stands for no portal played yet, which waives the interval. Otherwise, with a last level
	// of 10 and an interval of 5, the next portal can open from 15.
	int lastPlayed = CampaignPlusSideLevelLastPortalPlayed();
	return currentCampaignLevel >= _configuration.CampaignLevelRequired()
		&& (lastPlayed == 0
			|| currentCampaignPlusSideLevel >= lastPlayed + _configuration.CampaignPlusSideLevelInterval());
}

// Does not check CanActivateMission, which is what lets the cheat share it; the ordinary path
// checks beforehand.
void PortalMissionProgress::ActivateMission(int missionIndex)
{
	_state->HasActiveMission = true;
	_state->LastActivatedMissionIndex = missionIndex;
	CountUp(_state->ActivatedMissionsCount);
}

void PortalMissionProgress::CompleteMission(int currentCampaignPlusSideLevel)
{
	EndMission(currentCampaignPlusSideLevel);
	CountUp(_state->CompletedMissionsCount);
}

void PortalMissionProgress::FailMission(int currentCampaignPlusSideLevel)
{
	EndMission(currentCampaignPlusSideLevel);
}

// Shared by success and failure, so a lost portal starts the same wait as a won one.
void PortalMissionProgress::EndMission(int currentCampaignPlusSideLevel)
{
	_state->HasActiveMission = false;
	_state->CampaignPlusSideLevelLastPortalPlayed = currentCampaignPlusSideLevel;
}

} // namespace rooftop
