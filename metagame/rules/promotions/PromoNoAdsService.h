#pragma once

#include "metagame/rules/promotions/IPromoNoAdsService.h"

namespace rooftop {

class ICampaignLevelProvider;
class IDateTimeProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IInternalStatsProvider;
class IPromoNoAdsConfiguration;
struct LogEntry;

class PromoNoAdsService final : public IPromoNoAdsService
{
public:
	PromoNoAdsService(IGameStateStorage& storage, const IPromoNoAdsConfiguration& configuration,
		const IDateTimeProvider& clock, const IInternalStatsProvider& stats, const IGameFeaturesConfiguration& features,
		const ICampaignLevelProvider& campaign)
		: _storage(storage), _configuration(configuration), _clock(clock), _stats(stats), _features(features),
		_campaign(campaign) {}

	bool CanShowOffer(OfferShowReason reason) override;
	void ShowOffer(OfferShowReason reason) override;

private:
	bool IsEnabled() const;
	bool CanShowAfterInterstitial();
	int ShownToday(const LogEntry& log) const;

	IGameStateStorage& _storage;
	const IPromoNoAdsConfiguration& _configuration;
	const IDateTimeProvider& _clock;
	const IInternalStatsProvider& _stats;
	const IGameFeaturesConfiguration& _features;
	const ICampaignLevelProvider& _campaign;
	int _lastInterstitialCount = 0; // when it was last asked
};

} // namespace rooftop
