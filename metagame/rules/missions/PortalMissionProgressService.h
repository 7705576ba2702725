/*
 * Combines the portal progress, the campaign level and the storage, so that callers need not pass
 * levels or save.
 */
#pragma once

#include "metagame/rules/missions/IPortalMissionProgressService.h"

namespace rooftop {

class ICampaignLevelProvider;
class IGameStateStorage;
class IPortalMissionProgressProvider;

class PortalMissionProgressService final : public IPortalMissionProgressService
{
public:
	PortalMissionProgressService(IGameStateStorage& storage, const IPortalMissionProgressProvider& progress,
		const ICampaignLevelProvider& campaign)
		: _storage(storage), _progress(progress), _campaign(campaign) {}

	bool CanActivateMission(bool isActivationOnTimer) const override;
	// Takes the same timer flag as CanActivateMission; a portal allowed by one value may be
	// refused by the other.
	void ActivateMission(int missionIndex, bool isActivationOnTimer) override;
	void ActivateMissionByCheat(int missionIndex) override;
	void CompleteMission() override;
	void FailMission() override;

private:
	IGameStateStorage& _storage;
	// Const, though the progress it answers writes to the shared state.
	const IPortalMissionProgressProvider& _progress;
	const ICampaignLevelProvider& _campaign;
};

} // namespace rooftop
