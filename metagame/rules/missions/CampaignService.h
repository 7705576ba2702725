/*
 * Declares the service that ends campaign levels and can multiply the cash of the last one. The
 * multiplying builds on the reward stored when a level ends, so it belongs after `CompleteLevel`
 * or `FailLevel`.
 */
#pragma once

#include "metagame/rules/missions/ICampaignService.h"

namespace rooftop {

class ICampaignMissionDataProvider;
class ICampaignProgressProvider;
class ICampaignStatsProvider;
class ICashFlowAnalyticSender;
class ICharacterUnlockPartsApplier;
class IContentService;

class CampaignService final : public ICampaignService
{
public:
	CampaignService(IContentService& contents, const ICampaignProgressProvider& progress,
		const ICampaignMissionDataProvider& mission, ICampaignStatsProvider& stats,
		ICharacterUnlockPartsApplier& unlockParts, ICashFlowAnalyticSender& cashFlow)
		: _contents(contents), _progress(progress), _mission(mission), _stats(stats), _unlockParts(unlockParts),
		_cashFlow(cashFlow) {}

	void CompleteLevel() override;
	void FailLevel() override;
	// Returns the cash that was added, not the new total.
	Cash MultiplyLastRegularCashReward(int multiplier) override;

private:
	void EndLevel(bool isMissionSuccess);

	IContentService& _contents;
	const ICampaignProgressProvider& _progress;
	const ICampaignMissionDataProvider& _mission;
	ICampaignStatsProvider& _stats;
	ICharacterUnlockPartsApplier& _unlockParts;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
