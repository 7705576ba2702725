#pragma once

#include "base/events/Subscription.h"
#include "base/ids/RewardedPlacementName.h"

#include <functional>
#include <memory>
#include <string>

namespace rooftop {

class IAdsService;
class IAnalytics;
class UIHintService;
struct LocalizationId;
struct ProcessingButtonViewModel;

// A window's button that shows an ad for a reward: it is busy meanwhile, and hints tell why there is none. Windows share
// this one, each for as long as the player uses it. It reports to the studio what becomes of the ad.
class RewardedAdProcessingUiWrapper
{
public:
	using Reward = std::function<void(const std::string& adUnitId)>;

	RewardedAdProcessingUiWrapper(IAdsService& ads, IAnalytics& analytics, UIHintService& hints)
		: _ads(ads), _analytics(analytics), _hints(hints) {}

	// The player wants an ad, and this button shows how it gets on. He is told to wait if it is on its way already.
	void Watch(std::shared_ptr<ProcessingButtonViewModel> button, RewardedPlacementName placement, Reward onSuccess);

	// The last button loses the wrapper, but not the reward of an ad that is on its way. A reward is given once the ad was
	// watched to its end.
	void Initialize(std::shared_ptr<ProcessingButtonViewModel> button, RewardedPlacementName placement, Reward onSuccess);

	// Called when the window goes. An ad that was still to come counts as failed, if that is to be reported.
	void Dispose(bool invokeFailAction);

private:
	struct Use; // of one window

	void Click();
	void Fail(const std::string& adUnitId, const std::string& reason);
	void Hint(const char* text);

	IAdsService& _ads;
	IAnalytics& _analytics;
	UIHintService& _hints;
	std::shared_ptr<Use> _use;
};

} // namespace rooftop
