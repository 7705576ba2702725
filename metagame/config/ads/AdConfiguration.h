/*
 * Gives the game its view of the ad settings. Simple values are returned inline and the rest is
 * worked out in the source file, but all of them pass through `Config`, so any call throws a
 * ConfigurationException when the ad part is absent.
 */
#pragma once

#include "metagame/config/ads/AdConfig.h"
#include "metagame/config/ads/IAdConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class AdConfiguration final : public IAdConfiguration
{
public:
	// Keeps a reference, so the provider must outlive this object.
	explicit AdConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	// A plain int in seconds, unlike the methods that return a `Duration`.
	int InterstitialEveryTimeIntervalSeconds() const override { return Config().InterstitialEveryTimeIntervalSeconds; }
	bool InterstitialEveryTimeOnlyAtFreePlay() const override { return Config().InterstitialEveryTimeOnlyAtFreePlay; }
	bool IsAdReadinessMonitoringEnabled() const override { return Config().IsAdReadinessMonitoringEnabled; }
	int CheckAdLoadedIntervalSeconds() const override { return Config().CheckAdLoadedIntervalSeconds; }
	int AdWatchedNumberToTriggerAdsWatchedOptimization() const override
	{
		return Config().AdWatchedNumberToTriggerAdsWatchedOptimization;
	}
	bool IsThrottlingStartsWhenGameLoaded() const override { return Config().IsThrottlingStartsWhenGameLoaded; }
	int InterstitialDelaySecondsByGameLoaded() const override { return Config().InterstitialDelaySecondsByGameLoaded; }
	bool CanShowInterstitialOnScreenChange(const Text& currentScreen,
		const Text& previousScreen) const override;
	// Looks only at the list of exceptions, not at whether the player has a game without ads.
	bool IsRewardedExcludedFromNoAds(RewardedPlacementName placementName) const override;
	Duration FreePlayLandingInterstitialInterval() const override;
	int InactiveInterstitialIntervalSeconds() const override { return Config().InactiveInterstitialIntervalSeconds; }
	const InterstitialAvailabilityConfig& InterstitialAvailability() const override;
	// `GetMixerAdType` doesn't look at this switch, so callers must ask here first.
	bool IsAdMixerEnabled() const override { return Config().IsAdMixerEnabled; }
	// Throws if there are no cohorts at all.
	int GetInterstitialDelaySeconds(int hoursFromSaveCreation) const override;
	// Not combined with the two durations below; weighing them against each other is left to the
	// caller.
	bool ShowInterstitialOnStartEveryTime() const override { return Config().ShowInterstitialOnStartEveryTime; }
	Duration UserLifeToShowInterstitialOnStart() const override;
	Duration IntervalToShowInterstitialOnStart() const override;
	AdType GetMixerAdType(int adShowCount) const override;

private:
	// The reference leads into the live root, so take it anew for each call instead of storing it.
	const AdConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
