#pragma once

#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
class IInAppPurchaseConfiguration;
struct PremiumSubscriptionConfig;

class PremiumSubscriptionConfiguration final : public IPremiumSubscriptionConfiguration
{
public:
	PremiumSubscriptionConfiguration(IGameConfigProvider& provider, IInAppPurchaseConfiguration& purchases)
		: _provider(provider), _purchases(purchases) {}

	InAppPurchaseId PurchaseId() const override;
	InAppProductId ProductId() const override;
	ContentItem DailyReward() const override;
	float DailyRewardTimerMinutes() const override;
	void SetDailyRewardTimerMinutes(float minutes) override;
	int InterstitialStep() const override;
	int DailyShowCount() const override;
	bool IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const override;

private:
	PremiumSubscriptionConfig& Config() const;

	IGameConfigProvider& _provider;
	IInAppPurchaseConfiguration& _purchases;
};

} // namespace rooftop
