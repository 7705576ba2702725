#pragma once

#include "base/events/Event.h"
#include "engine/flow/Task.h"
#include "engine/phone/AdInfo.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// The ads of one kind. Every event names the ad unit first.
class IAds
{
public:
	virtual ~IAds() = default;

	virtual void Load(std::string_view unit) = 0;

	Event<std::string, ErrorInfo> LoadFailed;
	Event<std::string> Clicked;
	Event<std::string, AdInfo, double> RevenuePaid; // US dollars
};

// Interstitial and rewarded ads.
class IFullScreenAds : public IAds
{
public:
	virtual bool IsReady(std::string_view unit) const = 0;

	// Shows only an ad that is ready. Afterwards the unit must be loaded again. On phones no frame of the game runs below an ad.
	virtual void Show(std::string_view unit, std::string_view placement) = 0;

	Event<std::string> Displayed;
	Event<std::string, ErrorInfo> DisplayFailed;
	Event<std::string> RewardReceived; // for a rewarded ad that was watched to its end
	Event<std::string> Hidden;
};

// Ads in a rectangle over the middle of the screen.
class IRectangleAds : public IAds
{
public:
	virtual void Create(std::string_view unit) = 0;
	virtual void StopAutoRefresh(std::string_view unit) = 0;
	virtual void SetPlacement(std::string_view unit, std::string_view placement) = 0;
	virtual void Show(std::string_view unit) = 0;
	virtual void Hide(std::string_view unit) = 0;

	Event<std::string> Loaded;
	Event<std::string> Expanded;
	Event<std::string> Collapsed;
};

struct AdsMediationSettings
{
	std::string SdkKey;
	bool IsVerboseLogging = false;
	std::vector<std::string> AdUnits;
};

struct ConsentFlowError
{
	int Code = 0;
	std::string Message;
};

// Lets several ad networks compete for every ad.
class IAdsMediation
{
public:
	static IAdsMediation& Current();
	virtual ~IAdsMediation() = default;

	// Whether it succeeded.
	virtual Task<bool> Initialize(const AdsMediationSettings& settings) = 0;
	virtual bool IsInitialized() const = 0;

	virtual IFullScreenAds& Interstitials() = 0;
	virtual IFullScreenAds& RewardedAds() = 0;
	virtual IRectangleAds& Rectangles() = 0;

	// What one of the networks may do with players' data.
	virtual void SetDataProcessing(const std::vector<std::string>& options, int country, int state) = 0;

	virtual void ShowDebugger() = 0;

	// Asks a player again who has answered before. No error if it went well.
	virtual Task<std::optional<ConsentFlowError>> ShowConsentFlow() = 0;
};

} // namespace rooftop
