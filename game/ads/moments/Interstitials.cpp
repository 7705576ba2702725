/*
 * Takes the player through an interstitial and what follows it: a rectangle popup if no ad was
 * ready and the feature is on, then two offers, then the content he has claimed. The ad's
 * callbacks are turned into one awaited reason, which is empty after success, so that the rest
 * reads as a sequence. Each step waits until the one before it is over.
 */
#include "game/ads/moments/Interstitials.h"

#include "base/ids/InterstitialPlacementName.h"
#include "engine/flow/CompletionSource.h"
#include "game/ads/IAdsService.h"
#include "game/analytics/IAnalytics.h"
#include "game/interactions/IContentClaimController.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "metagame/config/ads/AdType.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/ShowUntilHidden.h"
#include "ui/shop/AdsPopupViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"

namespace rooftop {

Flow<> Interstitials::Show(InterstitialPlacementName placement)
{
	const IUnit* player = _players.Player();
	// There may be no player yet, in which case only a talk holds the ad back.
	if (_shown.IsCurrentViewTalk() || (player && player->State().IsCinematicPlaying()))
		co_return;
	// Must exist before the call, since a failure may be reported before TryShowInterstitial
	// returns.
	const CompletionSource<std::string> end; // why there was none, if there was none
	const ShowAdResult result = _ads.TryShowInterstitial(
		[this, placement, end](const std::string& adUnitId) {
			_analytics.AdWatched(adUnitId, placement.View(), AdType::Interstitial);
			end.Succeed("");
		},
		[this, placement, end](const std::string& adUnitId, const std::string& reason) {
			_analytics.AdWatchFailed(adUnitId, placement.View(), AdType::Interstitial, reason);
			end.Succeed(reason);
		},
		placement, false);
	// No callback comes for this result, so waiting for the reason would never end.
	if (result == ShowAdResult::Disabled)
		co_return;
	// Loads one for a later call; this one goes on with the failure it was given.
	if (result == ShowAdResult::NotReady)
		_ads.LoadInterstitial();
	const std::string reason = co_await end.Task();

	// The reason is the name of the result, hence the comparison with text.
	if (reason == "NotReady" && _features.Get().IsMRECEnabled)
	{
		const auto rectangle = _popups.Get<AdsPopupViewModel>(true);
		rectangle->PlacementName = placement.View();
		co_await ShowUntilHidden(rectangle);
	}
	if (result == ShowAdResult::Success) // else another one may be on its way, for which somebody waits
		_ads.ClearInterstitialCallbacks();
	// The offers come one after the other, also when the ad failed for a reason such as
	// throttling.
	const auto noAds = _popups.Get<PromoNoAdsOfferViewModel>(true);
	noAds->OfferShowReason.Set(OfferShowReason::AfterInterstitial);
	co_await ShowUntilHidden(noAds);
	const auto subscription = _popups.Get<PremiumSubscriptionOfferViewModel>(true);
	subscription->OfferShowReason.Set(OfferShowReason::AfterInterstitial);
	co_await ShowUntilHidden(subscription);
	co_await _claims.ClaimEnqueuedContent(); // shows what he has bought there
}

// The caller gets no result and can't tell when the flow ends.
void Interstitials::Request(const InterstitialPlacementName& placement) { _flows.Start(Show(placement)); }

} // namespace rooftop
