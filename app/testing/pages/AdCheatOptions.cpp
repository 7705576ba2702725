/*
 * Builds the menu page with which testers show ads, raise the ad counters and open the tools of
 * the ads mediation. ListOptions only ties labels to lambdas, so the private methods run when an
 * option is used. Showing an ad here reports to the analytics from the callbacks and leaves the
 * counters alone, while the two counting actions change the statistics without showing an ad. Both
 * of those actions end in CountAd, which watches for the configured total.
 */
#include "app/testing/pages/AdCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "base/ids/InterstitialPlacementName.h"
#include "base/ids/RewardedPlacementName.h"
#include "base/text/Format.h"
#include "engine/phone/IAdsMediation.h"
#include "engine/preferences/Preferences.h"
#include "game/ads/IAdsCheatService.h"
#include "game/ads/IAdsService.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "studio/DevLogs.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/shop/AdsPopupViewModel.h"

namespace rooftop {

// The reports of interstitial and rewarded ads and the MREC popup all carry this one name, so ads
// that testers start can be told from those of the game.
static const std::string testersPlacement(InterstitialPlacementName::CheatMenu.View());

void AdCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Ad", 1);
	options.Shown("Session Count", [] { return Preferences::Current().SessionCount(); });
	options.Shown("Throttle delay seconds", [this] { return _ads.InterstitialDelaySeconds(); });
	options.Action("Watch Interstitial Ad", [this] { WatchInterstitialAd(); });
	options.Action("Watch Rewarded Ad", [this] { WatchRewardedAd(); });
	options.Action("Watch MREC Ad", [this] { WatchMRECAd(); });
	options.Value("Int No Fill Enabled", _cheats.IsInterstitialNoFillEnabled);
	options.Shown("Int Count", [this] { return _stats.InterstitialAdWatchedCount(); });
	// Shares its label with the value above it: one shows the count, the other adds to it as if an
	// ad had been watched.
	options.Action("Int Count", [this] {
		_stats.WatchInterstitialAd(InterstitialPlacementName::CheatMenu);
		CountAd();
	});
	options.Shown("Rew Count", [this] { return _stats.RewardedAdWatchedCount(); });
	options.Action("Rew Count", [this] {
		_stats.WatchRewardedAd();
		CountAd();
	});
	options.Shown("All Ads Count", [this] { return _stats.AdWatchedCount(); });

	options.Group("Mediation", 2);
	options.Action("Show Mediation Debugger", [] { IAdsMediation::Current().ShowDebugger(); });
	options.Action("Show CMP Flow", [this] { _flows.Start(ShowConsentFlow()); });
}

void AdCheatOptions::WatchInterstitialAd()
{
	// With no ad ready nothing is shown and nothing is reported, not even a failure.
	if (!_ads.IsInterstitialReady())
		return;
	_ads.TryShowInterstitial(
		[this](const std::string& unit) { _analytics.AdWatched(unit, testersPlacement, AdType::Interstitial); },
		[this](const std::string& unit, const std::string& reason) {
			_analytics.AdWatchFailed(unit, testersPlacement, AdType::Interstitial, reason);
		},
		InterstitialPlacementName::CheatMenu, false);
}

void AdCheatOptions::WatchRewardedAd()
{
	if (!_ads.IsRewardedReady())
		return;
	// Reported only once an ad is known to be ready and before it is shown, so the trigger comes
	// ahead of the result.
	_analytics.AdWatchTriggered(testersPlacement, AdType::Rewarded, true);
	_ads.TryShowRewarded(
		[this](const std::string& unit) { _analytics.AdWatched(unit, testersPlacement, AdType::Rewarded); }, {},
		[this](const std::string& unit, const std::string& reason) {
			_analytics.AdWatchFailed(unit, testersPlacement, AdType::Rewarded, reason);
		},
		RewardedPlacementName::CheatMenu);
}

void AdCheatOptions::WatchMRECAd()
{
	const auto popup = _popups.Get<AdsPopupViewModel>(true);
	// The placement has to be there before the command runs, as the command takes no arguments.
	popup->PlacementName = testersPlacement;
	popup->TryShow.Execute();
}

void AdCheatOptions::CountAd()
{
	// The total is raised first and compared afterwards, by equality: with a configured number of
	// 5 the event goes out at a total of 5, but not at 4 or 6.
	_stats.WatchAd();
	if (_stats.AdWatchedCount() == _configuration.AdWatchedNumberToTriggerAdsWatchedOptimization())
		_analytics.AdsWatchedOptimization();
}

Flow<> AdCheatOptions::ShowConsentFlow()
{
	const std::optional<ConsentFlowError> error = co_await IAdsMediation::Current().ShowConsentFlow();
	// No value means that the flow ended without an error, and then nothing is logged.
	if (error)
		DevLogs::LogError(Format("Show CMP Error. Code: {0}, Message: {1}", error->Code, error->Message));
}

} // namespace rooftop
