/*
 * Groups the three kinds of ad with the start of the service they depend on.
 */
#pragma once

#include "game/ads/showing/FullScreenAd.h"
#include "game/ads/showing/RectangleAd.h"

namespace rooftop {

class IAppLovinAdConfiguration;
class IGameFeaturesConfiguration;

// The ads of the phone's mediation service.
class MediationAdsProvider
{
public:
	MediationAdsProvider(const AdRevenueReporter& revenue, const IAppLovinAdConfiguration& configuration,
		const IGameFeaturesConfiguration& features, IANRWatchDogService& watchdog);

	// Open to callers, who load and show through them directly. They are built before the
	// references below, so their setup can't use those.
	FullScreenAd Interstitial;
	FullScreenAd Rewarded;
	RectangleAd Rectangle;

	// May be called again after false.
	Flow<bool> Initialize(); // whether there will be ads
	bool IsInitialized() const;

private:
	std::string ChooseUnit(std::string_view usual, std::string_view forWeakPhones) const;

	const IAppLovinAdConfiguration& _configuration;
	const IGameFeaturesConfiguration& _features;
	IANRWatchDogService& _watchdog;
};

} // namespace rooftop
