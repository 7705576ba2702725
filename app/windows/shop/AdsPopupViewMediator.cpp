/*
 * Runs a popup around an MREC ad. Showing it reports the attempt to analytics, requests the ad and
 * keeps the close button hidden for a configured time; hiding it takes the ad down.
 */
#include "app/windows/shop/AdsPopupViewMediator.h"

#include "base/ids/InterstitialPlacementName.h"
#include "engine/flow/Waits.h"
#include "game/ads/IAdsService.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/ads/AdType.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

namespace rooftop {

bool AdsPopupViewMediator::CanShow() { return _features.Get().IsMRECEnabled; }

void AdsPopupViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { Window.Hide.Execute(); }));
	WhileShown(ShowCloseButton());
	// The ad callbacks capture this copy by value, so they report the placement of this showing
	// even if they run after the window has got another one.
	const std::string placement = Window.PlacementName;
	_analytics.AdWatchTriggered(placement, AdType::MREC, true);
	_ads.ShowMREC(
		[this, placement](const std::string& adUnitId) { _analytics.AdWatched(adUnitId, placement, AdType::MREC); }, {},
		[this, placement](const std::string& adUnitId, const std::string& reason) {
			_analytics.AdWatchFailed(adUnitId, placement, AdType::MREC, reason);
		},
		InterstitialPlacementName(placement));
}

void AdsPopupViewMediator::OnHide()
{
	_ads.HideMREC();
}

Flow<> AdsPopupViewMediator::ShowCloseButton()
{
	// An earlier showing may have left the button visible, hence the hide before the wait.
	Window.HideCloseButton.Execute();
	co_await RealSeconds(_settings.AdsPopupCloseButtonShowDelay().TotalSeconds());
	Window.ShowCloseButton.Execute();
}

} // namespace rooftop
