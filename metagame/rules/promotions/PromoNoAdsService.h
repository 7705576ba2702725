/*
 * Declares the service that says whether an offer may be shown for a given reason, and that shows
 * it. Storage, configuration, features and campaign are kept as references and so must outlive the
 * service. The statistics and the clock are passed on to the OfferAfterAds that it owns, and
 * aren't kept here.
 */
#pragma once

#include "metagame/rules/promotions/IPromoNoAdsService.h"
#include "metagame/rules/promotions/OfferAfterAds.h"

namespace rooftop {

class ICampaignLevelProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IPromoNoAdsConfiguration;

class PromoNoAdsService final : public IPromoNoAdsService
{
public:
	PromoNoAdsService(IGameStateStorage& storage, const IPromoNoAdsConfiguration& configuration,
		const IDateTimeProvider& clock, const IInternalStatsProvider& stats, const IGameFeaturesConfiguration& features,
		const ICampaignLevelProvider& campaign)
		: _storage(storage), _configuration(configuration), _features(features), _campaign(campaign),
		  _afterAds(stats, clock) {}

	bool CanShowOffer(OfferShowReason reason) override;
	void ShowOffer(OfferShowReason reason) override;

private:
	bool IsEnabled() const;
	bool CanShowAfterInterstitial();

	IGameStateStorage& _storage;
	const IPromoNoAdsConfiguration& _configuration;
	const IGameFeaturesConfiguration& _features;
	const ICampaignLevelProvider& _campaign;
	OfferAfterAds _afterAds;
};

} // namespace rooftop
