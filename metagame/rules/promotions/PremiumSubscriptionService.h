#pragma once

#include "metagame/rules/promotions/IPremiumSubscriptionService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;
class IPremiumSubscriptionProvider;

class PremiumSubscriptionService final : public IPremiumSubscriptionService
{
public:
	PremiumSubscriptionService(IGameStateStorage& storage, const IPremiumSubscriptionProvider& subscription,
		IContentService& contents, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _subscription(subscription), _contents(contents), _cashFlow(cashFlow) {}

	bool CanClaimDailyReward() const override;
	ContentItem ClaimDailyReward() override;
	void RefreshDailyRewardTimer() override;

private:
	IGameStateStorage& _storage;
	const IPremiumSubscriptionProvider& _subscription;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
