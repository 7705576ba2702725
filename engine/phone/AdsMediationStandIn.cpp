/*
 * Plays the part of the ads mediation by noting each call and raising the events of an ad. `Load`
 * makes a full-screen unit ready, and `Show` uses that up and starts a flow that displays, pays,
 * rewards and hides. `Fails` is read when an answer comes, not when the call is made.
 */
#include "engine/phone/AdsMediationStandIn.h"

namespace rooftop {

void FullScreenAdsStandIn::Load(std::string_view unit)
{
	Note("Load {0}", unit);
	// The answer outlives the call, so it keeps its own copy of the name.
	AnswerLater([this, unit = std::string(unit)] {
		if (Fails)
			LoadFailed.Raise(unit, ErrorInfo());
		else
			_ready.insert(unit);
	});
}

void FullScreenAdsStandIn::Show(std::string_view unit, std::string_view placement)
{
	Note("Show {0} {1}", unit, placement);
	if (auto ready = _ready.find(unit); ready != _ready.end())
	{
		// Gone before the flow starts, so a second `Show` without another `Load` is only noted.
		_ready.erase(ready);
		_flows.Start(ShowLater(std::string(unit), std::string(placement)));
	}
}

Flow<> FullScreenAdsStandIn::ShowLater(std::string unit, std::string placement)
{
	co_await RealSeconds(Delay);
	if (Fails)
	{
		DisplayFailed.Raise(unit, ErrorInfo());
		co_return;
	}
	Displayed.Raise(unit);
	AdInfo ad;
	ad.AdUnitIdentifier = unit;
	ad.AdFormat = _isRewarded ? "REWARDED" : "INTER";
	ad.NetworkName = "StandIn";
	ad.Placement = placement;
	RevenuePaid.Raise(unit, ad, 0.01);
	co_await RealSeconds(SecondsShown);
	// Read after the ad's time has passed, so it can still be set while the ad is shown.
	if (_isRewarded && !IsLeftEarly)
		RewardReceived.Raise(unit);
	Hidden.Raise(unit);
}

void RectangleAdsStandIn::Load(std::string_view unit)
{
	Note("Load {0}", unit);
	AnswerLater([this, unit = std::string(unit)] {
		if (Fails)
			LoadFailed.Raise(unit, ErrorInfo());
		else
			Loaded.Raise(unit);
	});
}

Task<bool> AdsMediationStandIn::Initialize(const AdsMediationSettings& settings)
{
	Note("Initialize {0}", settings.SdkKey);
	return AnswerLater([this] { return _isInitialized = !Fails; });
}

void AdsMediationStandIn::SetDataProcessing(const std::vector<std::string>& options, int country, int state)
{
	Note("SetDataProcessing {0} {1} {2}", options.empty() ? "" : options.front(), country, state);
}

Task<std::optional<ConsentFlowError>> AdsMediationStandIn::ShowConsentFlow()
{
	Note("ShowConsentFlow");
	return AnswerLater([this] {
		return Fails ? std::optional(ConsentFlowError{1, "The stand-in was told to fail."}) : std::nullopt;
	});
}

} // namespace rooftop
