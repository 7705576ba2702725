/*
 * Gives access to the settings of the offer without ads. Every answer goes through Config(), which
 * asks the provider anew, so a config that the provider swaps is seen at the next call.
 */
#pragma once

#include "metagame/config/promotions/IPromoNoAdsConfiguration.h"
#include "metagame/config/promotions/PromoNoAdsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class PromoNoAdsConfiguration final : public IPromoNoAdsConfiguration
{
public:
	explicit PromoNoAdsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsCampaignPlusSideLevelSatisfy(int campaignPlusSideLevel) const override;
	rooftop::OfferId OfferId() const override { return Config().OfferId; }
	int InterstitialStep() const override { return Config().InterstitialStep; }
	int DailyShowCount() const override { return Config().DailyShowCount; }

private:
	const PromoNoAdsConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
