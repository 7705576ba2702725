/*
 * Declares one view over the campaign's mission and the side mission, for callers that need the
 * info, loop, chain or number of whichever is on. It holds nothing but references, so the
 * providers must outlive it.
 */
#pragma once

#include "game/missions/MissionProviders.h"

namespace rooftop {

class CampaignMissionGenerator;
class ISideMissionDataProvider;

// The mission that is played now, of the campaign or else beside it.
class CurrentMission final : public ICurrentMissionInfoProvider, public ICurrentMissionLoopProvider,
	public ICurrentMissionDataProvider
{
public:
	CurrentMission(const CampaignMissionGenerator& campaign, const ICampaignMissionLoopProvider& campaignLoop,
		const ISideMissionInfoProvider& side, const ISideMissionLoopProvider& sideLoop,
		const ISideMissionDataProvider& sideData)
		: _campaign(campaign), _campaignLoop(campaignLoop), _side(side), _sideLoop(sideLoop), _sideData(sideData) {}

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	Ref<IMissionLoop> CurrentMissionLoop() const override;
	const IMissionChainDatabaseEntry* GetCurrentMissionData() const override;
	int GetCurrentMissionIndex() const override;

private:
	// The generator itself and not just an info provider, since the chain and the index come from
	// it too.
	const CampaignMissionGenerator& _campaign;
	const ICampaignMissionLoopProvider& _campaignLoop;
	const ISideMissionInfoProvider& _side;
	const ISideMissionLoopProvider& _sideLoop;
	const ISideMissionDataProvider& _sideData;
};

} // namespace rooftop
