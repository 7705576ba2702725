/*
 * Works out the ad answers that take more than reading one field: matching screen changes,
 * choosing a delay by the age of the save, cycling through ad types and turning plain numbers into
 * durations. Every method starts from `Config`, which fetches the ad part anew, so changed values
 * count from the next call on.
 */
#include "metagame/config/ads/AdConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"

namespace rooftop {

bool AdConfiguration::CanShowInterstitialOnScreenChange(const Text& currentScreen,
	const Text& previousScreen) const
{
	auto isThis = [&](const ScreenChangeConfig& change) {
		// Direction matters: a rule for closing A and opening B doesn't allow the way back from B
		// to A.
		return change.OpenedScreen == currentScreen && change.ClosedScreen == previousScreen;
	};
	// A missing part throws, while a part with no items just gives false.
	const auto& changes = Need(Config().ShowInterstitialOnScreenChange, "ShowInterstitialOnScreenChange");
	return std::ranges::any_of(changes.Items, isThis);
}

bool AdConfiguration::IsRewardedExcludedFromNoAds(RewardedPlacementName placementName) const
{
	const List<RewardedPlacementName>& excluded = Config().ExcludeNoAdsRewardedPlacementNames;
	return std::ranges::find(excluded, placementName) != excluded.end();
}

Duration AdConfiguration::FreePlayLandingInterstitialInterval() const
{
	return Duration::FromSeconds(Config().FreePlayLandingInterstitialIntervalSeconds);
}

const InterstitialAvailabilityConfig& AdConfiguration::InterstitialAvailability() const
{
	return Need(Config().InterstitialAvailability, "InterstitialAvailability");
}

int AdConfiguration::GetInterstitialDelaySeconds(int hoursFromSaveCreation) const
{
	const List<InterstitialThrottlingCohort>& cohorts = Config().InterstitialThrottlingCohorts;
	if (cohorts.IsEmpty())
		throw ConfigurationException("InterstitialThrottlingCohorts are empty");
	// Also serves saves younger than the first cohort, for which the loop stops at once.
	int delay = cohorts[0].ThrottlingDelay;
	for (const InterstitialThrottlingCohort& cohort : cohorts)
	{
		// Relies on rising ages. With cohorts of 24 h/120 s and 72 h/60 s, 10 and 30 hours both
		// give 120, and 72 hours give 60. Out of order, a later match would be cut off.
		if (hoursFromSaveCreation < cohort.HoursFromSaveCreation)
			break;
		delay = cohort.ThrottlingDelay;
	}
	return delay;
}

Duration AdConfiguration::UserLifeToShowInterstitialOnStart() const
{
	return Duration::FromHours(Config().UserLifeToShowInterstitialOnStartInHours);
}

Duration AdConfiguration::IntervalToShowInterstitialOnStart() const
{
	return Duration::FromHours(Config().IntervalInterstitialOnStartInHours);
}

AdType AdConfiguration::GetMixerAdType(int adShowCount) const
{
	const List<AdType>& cycle = Config().MixerCycle;
	// Needed before the modulo below, which would divide by zero.
	if (cycle.IsEmpty())
		throw ArgumentOutOfRangeException("The cycle of the ad mixer is empty.", "adShowCount");
	// With three types, counts 0 to 4 give places 0, 1, 2, 0, 1, and -2 gives 0. Without `max` a
	// negative count could give a negative index.
	return cycle[std::max(adShowCount, 0) % cycle.Count()]; // damaged games may have counted below 0
}

const AdConfig& AdConfiguration::Config() const
{
	return Need(_provider.Get().Ad, "Ad");
}

} // namespace rooftop
