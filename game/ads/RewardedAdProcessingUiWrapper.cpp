/*
 * Ties one button at a time to a rewarded ad, from the click to the reward. A click checks the
 * connection, marks the button busy and hands the ads service callbacks that share the state of
 * this use. Replacing the button drops the wrapper's hold on that state, while a pending ad keeps
 * its own and can still pay.
 */
#include "game/ads/RewardedAdProcessingUiWrapper.h"

#include "base/ids/LocalizationId.h"
#include "engine/phone/IDevice.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/IAdsService.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/ads/AdType.h"
#include "ui/hints/UIHintService.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

struct RewardedAdProcessingUiWrapper::Use
{
	std::shared_ptr<ProcessingButtonViewModel> Button;
	RewardedPlacementName Placement;
	Reward OnSuccess;
	Subscription Click;
};

void RewardedAdProcessingUiWrapper::Initialize(std::shared_ptr<ProcessingButtonViewModel> button,
	RewardedPlacementName placement, Reward onSuccess)
{
	// Ends the previous use without reporting a failure; Watch has already done so where it was
	// needed.
	Dispose(false);
	button->IsProcessing.Set(false);
	_use = std::make_shared<Use>(std::move(button), placement, std::move(onSuccess));
	_use->Click = _use->Button->Click.Subscribe([this] { Click(); });
}

void RewardedAdProcessingUiWrapper::Watch(std::shared_ptr<ProcessingButtonViewModel> button,
	RewardedPlacementName placement, Reward onSuccess)
{
	// A busy button keeps its use, so the click below only leads to the hint that the ad is
	// loading.
	if (!button->IsProcessing.Value())
	{
		Dispose(true);
		Initialize(button, placement, std::move(onSuccess));
	}
	// Goes through the button's own click, so that Watch and a real press take the same path.
	button->Click.Execute();
}

void RewardedAdProcessingUiWrapper::Click()
{
	// A copy of its own, since _use may be replaced or emptied before the ad reports back.
	const std::shared_ptr<Use> use = _use;
	if (use->Button->IsProcessing.Value())
		return Hint("ui_hint_message/ADIsLoading");
	// Reported before the connection is checked, so attempts made offline count as triggered too.
	_analytics.AdWatchTriggered(use->Placement.View(), AdType::Rewarded, _ads.IsRewardedReady());
	if (!IDevice::Current().Facts().IsOnline)
	{
		Fail("", "NoInternet");
		return Hint("ui_hint_message/NetworkError");
	}
	use->Button->IsProcessing.Set(true);

	// Whoever watched the ad is paid, also if another button has been pressed since, or the window has gone.
	const ShowAdResult result = _ads.TryShowRewarded(
		[this, use](const std::string& adUnitId) {
			use->Button->IsProcessing.Set(false);
			_analytics.AdWatched(adUnitId, use->Placement.View(), AdType::Rewarded);
			use->OnSuccess(adUnitId);
		},
		[use] { use->Button->IsProcessing.Set(false); },
		[this, use](const std::string& adUnitId, const std::string& reason) {
			// Fail and Hint work on _use, which may belong to another button by now or be null.
			// Dispose has already made the old button idle.
			if (use != _use)
				return;
			use->Button->IsProcessing.Set(false);
			Fail(adUnitId, reason);
			Hint(reason == "NoInternet" ? "ui_hint_message/NetworkError" : "ui_hint_message/NoAds");
		},
		use->Placement);
	// The failure has been reported by now, so this fetches an ad for a later press and doesn't
	// show it by itself.
	if (result == ShowAdResult::NotReady)
		_ads.LoadRewarded();
}

void RewardedAdProcessingUiWrapper::Fail(const std::string& adUnitId, const std::string& reason)
{
	if (_use)
		_analytics.AdWatchFailed(adUnitId, _use->Placement.View(), AdType::Rewarded, reason);
}

void RewardedAdProcessingUiWrapper::Hint(const char* text)
{
	if (const Ref<SceneObject>& place = _use->Button->ViewTransform.Value())
		_hints.ShowDefault(place->Position(), LocalizationId(text));
}

void RewardedAdProcessingUiWrapper::Dispose(bool invokeFailAction)
{
	if (!_use)
		return;
	// Only a busy button has an ad to interrupt; an idle one goes without a report.
	if (invokeFailAction && _use->Button->IsProcessing.Value())
		Fail("", "AdLoadingInterrupted");
	_use->Click.End(); // only the click: an ad on its way may need the rest
	_use->Button->IsProcessing.Set(false);
	_use = nullptr;
}

} // namespace rooftop
