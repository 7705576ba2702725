/*
 * Declares the page of ad cheats, which works through services that it borrows by reference and
 * that therefore have to outlive it.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IAdConfiguration;
class IAdsCheatService;
class IAdsService;
class IAnalytics;
class IInternalStatsProvider;
class IPopupProvider;

// Every kind of ad at once, and the counters by which the game decides about them.
class AdCheatOptions final : public ICheatOptions
{
public:
	AdCheatOptions(IAdsService& ads, IAdsCheatService& cheats, IInternalStatsProvider& stats,
		const IAdConfiguration& configuration, IPopupProvider& popups, IAnalytics& analytics)
		: _ads(ads), _cheats(cheats), _stats(stats), _configuration(configuration), _popups(popups), _analytics(analytics) {}

	void ListOptions(DebugOptions& options) override;

private:
	void WatchInterstitialAd();
	void WatchRewardedAd();
	void WatchMRECAd();
	// Comes after the statistics of the single kind of ad were raised, and adds the ad to the
	// total of all kinds.
	void CountAd();
	Flow<> ShowConsentFlow();

	IAdsService& _ads;
	IAdsCheatService& _cheats;
	IInternalStatsProvider& _stats;
	// Asked only for the total at which CountAd reports to the analytics.
	const IAdConfiguration& _configuration;
	IPopupProvider& _popups;
	IAnalytics& _analytics;
	Flows _flows;
};

} // namespace rooftop
