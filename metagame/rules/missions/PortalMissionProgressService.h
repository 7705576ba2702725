#pragma once

#include "metagame/rules/missions/IPortalMissionProgressService.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;
class IPortalMissionProgressProvider;

class PortalMissionProgressService final : public IPortalMissionProgressService
{
public:
	PortalMissionProgressService(IGameStateStorage& storage, const IPortalMissionProgressProvider& progress,
		const ICampaignLevelProvider& campaign, IContentService& contents, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _progress(progress), _campaign(campaign), _contents(contents), _cashFlow(cashFlow) {}

	bool CanActivateMission(bool isActivationOnTimer) const override;
	void ActivateMission(int missionIndex, bool isActivationOnTimer) override;
	void ActivateMissionByCheat(int missionIndex) override;
	void CompleteMission(const Contents& reward) override;
	void FailMission() override;

private:
	IGameStateStorage& _storage;
	const IPortalMissionProgressProvider& _progress;
	const ICampaignLevelProvider& _campaign;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
