/*
 * Lists the members of the ad settings for the record system, so that generic code can reach them
 * by name. The two included headers complete part types that the settings' own header only
 * declares.
 */
#include "metagame/config/ads/AdConfig.h"

#include "metagame/config/ads/AppLovinAdConfig.h"
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"

namespace rooftop {

// A setting added to one of these structs must be named here as well, or code that uses the
// descriptions will miss it.
DESCRIBE(InterstitialThrottlingCohort, HoursFromSaveCreation, ThrottlingDelay)
DESCRIBE(ScreenChangeConfig, ClosedScreen, OpenedScreen)
DESCRIBE(ShowInterstitialOnScreenChangeConfig, Items)
DESCRIBE(AdConfig, ShowInterstitialOnStartEveryTime, UserLifeToShowInterstitialOnStartInHours,
	IntervalInterstitialOnStartInHours, InterstitialEveryTimeIntervalSeconds,
	InterstitialEveryTimeOnlyAtFreePlay, InterstitialThrottlingCohorts, IsAdReadinessMonitoringEnabled,
	CheckAdLoadedIntervalSeconds, AdWatchedNumberToTriggerAdsWatchedOptimization,
	IsThrottlingStartsWhenGameLoaded, InterstitialDelaySecondsByGameLoaded, AppLovinAd,
	ExcludeNoAdsRewardedPlacementNames, InterstitialAvailability, ShowInterstitialOnScreenChange,
	FreePlayLandingInterstitialIntervalSeconds, InactiveInterstitialIntervalSeconds, IsAdMixerEnabled,
	MixerCycle)

} // namespace rooftop
