#pragma once

#include "base/ids/RewardedPlacementName.h"
#include "metagame/config/ads/AdType.h"

namespace rooftop {

struct AppLovinAdConfig;
struct InterstitialAvailabilityConfig;

// How often players see interstitials depends on how long they have played.
struct InterstitialThrottlingCohort
{
	int HoursFromSaveCreation = 0; // from this age of the saved game on
	int ThrottlingDelay = 0;       // seconds between two interstitials

	DESCRIBED(InterstitialThrottlingCohort)
};

// Screens by the names under which navigation knows them.
struct ScreenChangeConfig
{
	Text ClosedScreen;
	Text OpenedScreen;

	DESCRIBED(ScreenChangeConfig)
};

struct ShowInterstitialOnScreenChangeConfig
{
	List<ScreenChangeConfig> Items;

	DESCRIBED(ShowInterstitialOnScreenChangeConfig)
};

struct AdConfig
{
	bool ShowInterstitialOnStartEveryTime = false;      // whenever the last one was
	int UserLifeToShowInterstitialOnStartInHours = 48;  // new players start without one
	int IntervalInterstitialOnStartInHours = 24;
	int InterstitialEveryTimeIntervalSeconds = 31;      // since the last ad of any kind
	bool InterstitialEveryTimeOnlyAtFreePlay = false;
	List<InterstitialThrottlingCohort> InterstitialThrottlingCohorts = Empty; // by rising age
	bool IsAdReadinessMonitoringEnabled = true;
	int CheckAdLoadedIntervalSeconds = 5;
	int AdWatchedNumberToTriggerAdsWatchedOptimization = 43; // analytics are told of exactly this ad
	bool IsThrottlingStartsWhenGameLoaded = false;
	int InterstitialDelaySecondsByGameLoaded = 30;
	Owned<AppLovinAdConfig> AppLovinAd;
	List<RewardedPlacementName> ExcludeNoAdsRewardedPlacementNames; // stay in a game without ads
	Owned<InterstitialAvailabilityConfig> InterstitialAvailability;
	Owned<ShowInterstitialOnScreenChangeConfig> ShowInterstitialOnScreenChange;
	int FreePlayLandingInterstitialIntervalSeconds = 0; // of free play before a landing may bring one
	int InactiveInterstitialIntervalSeconds = 0;
	bool IsAdMixerEnabled = false;                      // ads follow the cycle, whichever kind was asked for
	List<AdType> MixerCycle;

	DESCRIBED(AdConfig)
};

} // namespace rooftop
