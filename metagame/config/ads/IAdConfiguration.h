#pragma once

#include "base/ids/RewardedPlacementName.h"
#include "base/time/Duration.h"
#include "metagame/config/ads/AdType.h"

namespace rooftop {

struct InterstitialAvailabilityConfig;

class IAdConfiguration
{
public:
	virtual ~IAdConfiguration() = default;

	virtual int InterstitialEveryTimeIntervalSeconds() const = 0;
	virtual bool InterstitialEveryTimeOnlyAtFreePlay() const = 0;
	virtual bool IsAdReadinessMonitoringEnabled() const = 0;
	virtual int CheckAdLoadedIntervalSeconds() const = 0;
	virtual int AdWatchedNumberToTriggerAdsWatchedOptimization() const = 0;
	virtual bool IsThrottlingStartsWhenGameLoaded() const = 0;
	virtual int InterstitialDelaySecondsByGameLoaded() const = 0;
	virtual bool CanShowInterstitialOnScreenChange(const Text& currentScreen,
		const Text& previousScreen) const = 0;

	// Whether the ad stays for a player who bought a game without ads.
	virtual bool IsRewardedExcludedFromNoAds(RewardedPlacementName placementName) const = 0;

	virtual Duration FreePlayLandingInterstitialInterval() const = 0;
	virtual int InactiveInterstitialIntervalSeconds() const = 0;
	virtual const InterstitialAvailabilityConfig& InterstitialAvailability() const = 0;
	virtual bool IsAdMixerEnabled() const = 0;

	// The least time between two interstitials for a saved game of this age.
	virtual int GetInterstitialDelaySeconds(int hoursFromSaveCreation) const = 0;

	virtual bool ShowInterstitialOnStartEveryTime() const = 0;
	virtual Duration UserLifeToShowInterstitialOnStart() const = 0;
	virtual Duration IntervalToShowInterstitialOnStart() const = 0;

	// The kind of ad whose turn it is after so many ads.
	virtual AdType GetMixerAdType(int adShowCount) const = 0;
};

} // namespace rooftop
