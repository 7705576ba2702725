#pragma once

#include "engine/phone/IAdsMediation.h"
#include "engine/phone/StandIn.h"

#include <set>

namespace rooftop {

// Loads and shows nothing, but tells of it as if it did. Shown ads close by themselves.
class FullScreenAdsStandIn final : public IFullScreenAds, public StandIn
{
public:
	explicit FullScreenAdsStandIn(bool isRewarded) : _isRewarded(isRewarded) {}

	void Load(std::string_view unit) override;
	bool IsReady(std::string_view unit) const override { return _ready.contains(unit); }
	void Show(std::string_view unit, std::string_view placement) override;

	// A phone runs no frames while an ad covers the game, so to the game it takes no time.
	double SecondsShown = 0;

	bool IsLeftEarly = false; // by a player who doesn't wait for its reward

private:
	Flow<> ShowLater(std::string unit, std::string placement);

	const bool _isRewarded;
	std::set<std::string, std::less<>> _ready;
};

class RectangleAdsStandIn final : public IRectangleAds, public StandIn
{
public:
	void Create(std::string_view unit) override { Note("Create {0}", unit); }
	void StopAutoRefresh(std::string_view unit) override { Note("StopAutoRefresh {0}", unit); }
	void SetPlacement(std::string_view unit, std::string_view placement) override
	{
		Note("SetPlacement {0} {1}", unit, placement);
	}
	void Load(std::string_view unit) override;
	void Show(std::string_view unit) override { Note("Show {0}", unit); }
	void Hide(std::string_view unit) override { Note("Hide {0}", unit); }
};

class AdsMediationStandIn final : public IAdsMediation, public StandIn
{
public:
	static AdsMediationStandIn& Current() { return Context::Current().Get<AdsMediationStandIn>(); }

	Task<bool> Initialize(const AdsMediationSettings& settings) override;
	bool IsInitialized() const override { return _isInitialized; }

	FullScreenAdsStandIn& Interstitials() override { return _interstitials; }
	FullScreenAdsStandIn& RewardedAds() override { return _rewardedAds; }
	RectangleAdsStandIn& Rectangles() override { return _rectangles; }

	void SetDataProcessing(const std::vector<std::string>& options, int country, int state) override;
	void ShowDebugger() override { Note("ShowDebugger"); }
	Task<std::optional<ConsentFlowError>> ShowConsentFlow() override;

private:
	bool _isInitialized = false;
	FullScreenAdsStandIn _interstitials{false};
	FullScreenAdsStandIn _rewardedAds{true};
	RectangleAdsStandIn _rectangles;
};

} // namespace rooftop
