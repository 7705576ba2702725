#pragma once

#include "engine/flow/Flows.h"
#include "game/ads/IAdsService.h"

namespace rooftop {

class AdRevenueReporter;
class IANRWatchDogService;
class IFullScreenAds;
enum class AdType;

// The functions that one ad calls. Each may be empty.
struct AdAnswers
{
	AdAction OnShow;
	AdAction OnComplete; // a rewarded ad was watched to its end
	AdAction OnClose;
	AdFailure OnFail;
};

// Tells the caller why there is no ad.
ShowAdResult RefuseAd(const AdAnswers& answers);

// Interstitials, or rewarded ads: one is always loaded, or being loaded.
class FullScreenAd
{
public:
	Event<> Clicked; // the player went where the ad leads

	FullScreenAd(IFullScreenAds& ads, AdType type, IANRWatchDogService& watchdog, const AdRevenueReporter& revenue);

	void Begin(std::string unit);
	void Load();
	bool IsReady() const;

	// Only the last caller gets answers.
	ShowAdResult Show(std::string_view placement, AdAnswers answers);
	void ClearCallbacks() { _answers = {}; }

private:
	void End(const AdAction& answer, const std::string& unit);
	void Fail(const std::string& unit, const char* reason);
	Flow<> GiveUp();
	Flow<> LoadAgain();

	IFullScreenAds& _ads;
	AdType _type;
	IANRWatchDogService& _watchdog;
	std::string _unit;
	AdAnswers _answers;
	bool _isShown = false;
	Flows _retry;
	Flows _patience;
	Subscription _heard[7];
};

} // namespace rooftop
