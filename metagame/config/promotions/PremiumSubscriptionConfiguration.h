/*
 * Answers questions about the premium subscription from its config record. The short getters and
 * the setter go through Config() at each call and keep no copy here. The object holds just two
 * references, so the provider and the purchases must outlive it.
 */
#pragma once

#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"

namespace rooftop {

class IGameConfigProvider;
class IInAppPurchaseConfiguration;

class PremiumSubscriptionConfiguration final : public IPremiumSubscriptionConfiguration
{
public:
	PremiumSubscriptionConfiguration(IGameConfigProvider& provider, IInAppPurchaseConfiguration& purchases)
		: _provider(provider), _purchases(purchases) {}

	InAppPurchaseId PurchaseId() const override { return Config().PurchaseId; }
	InAppProductId ProductId() const override;
	ContentItem DailyReward() const override;
	float DailyRewardTimerMinutes() const override { return Config().DailyRewardTimerMinutes; }
	// Writes through the reference from Config() into the record itself, so whoever reads that
	// same record sees the new minutes.
	void SetDailyRewardTimerMinutes(float minutes) override { Config().DailyRewardTimerMinutes = minutes; }
	int InterstitialStep() const override { return Config().InterstitialStep; }
	int DailyShowCount() const override { return Config().DailyShowCount; }
	bool IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const override;

private:
	PremiumSubscriptionConfig& Config() const;

	IGameConfigProvider& _provider;
	IInAppPurchaseConfiguration& _purchases;
};

} // namespace rooftop
