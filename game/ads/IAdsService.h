#pragma once

#include "base/events/Event.h"
#include "base/records/Describe.h"

#include <functional>
#include <string>

namespace rooftop {

struct InterstitialPlacementName;
struct RewardedPlacementName;

enum class ShowAdResult
{
	Success = 0,
	NotInitialized = 1,
	NotReady = 2,
	Throttled = 3,            // too soon after the last one
	Disabled = 4,             // not here, or not yet
	NoInternet = 5,
	AdLoadingInterrupted = 6,
	LowFreeRAM = 7,
	ThrottledByRewardedScreen = 8,
};
ENUM(ShowAdResult, Success, NotInitialized, NotReady, Throttled, Disabled, NoInternet, AdLoadingInterrupted,
	LowFreeRAM, ThrottledByRewardedScreen)

enum class ThrottleReason
{
	ThrottleByGameLoaded = 0,
	ThrottleByRewardedScreen = 1, // changes nothing
};

using AdAction = std::function<void(const std::string& adUnitId)>;
using AdFailure = std::function<void(const std::string& adUnitId, const std::string& reason)>;

// Ads: interstitials between things, rewarded ones that the player asks for, and rectangles (MREC) in a popup. Where
// one isn't shown, `onFail` is called with the name of the result before the call returns, except for `Disabled`.
class IAdsService
{
public:
	virtual ~IAdsService() = default;

	Event<> OnRewardedShown;
	Event<> OnRewardedCompleted;
	Event<> OnInterstitialShown;
	Event<> OnInterstitialCompleted;
	Event<> OnMRECShown;
	Event<> OnMRECCompleted;

	// There are no ads before this.
	virtual void Initialize() = 0;
	virtual bool IsInitialized() const = 0;

	virtual int InterstitialDelaySeconds() const = 0; // at least, from any ad to an interstitial
	virtual bool IsRewardedReady() const = 0;
	virtual bool IsInterstitialReady() const = 0;

	virtual void LoadInterstitial() = 0;
	virtual ShowAdResult TryShowInterstitial(AdAction onClose, AdFailure onFail,
		const InterstitialPlacementName& placement, bool isRewardedAdMode) = 0;
	virtual void ClearInterstitialCallbacks() = 0;

	virtual void LoadRewarded() = 0;
	virtual ShowAdResult TryShowRewarded(AdAction onComplete, std::function<void()> onClose, AdFailure onFail,
		const RewardedPlacementName& placement) = 0;

	virtual void ThrottleInterstitial(ThrottleReason reason) = 0;

	virtual ShowAdResult ShowMREC(AdAction onShow, AdAction onClose, AdFailure onFail,
		const InterstitialPlacementName& placement) = 0;
	virtual void LoadMREC() = 0;
	virtual void HideMREC() = 0;
};

} // namespace rooftop
