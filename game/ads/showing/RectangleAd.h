#pragma once

#include "engine/flow/Flows.h"
#include "game/ads/showing/FullScreenAd.h"

namespace rooftop {

class IRectangleAds;

// An ad over the middle of the screen, which is loaded only when it is shown.
class RectangleAd
{
public:
	Event<> Clicked;

	RectangleAd(IRectangleAds& ads, const AdRevenueReporter& revenue);

	void Begin(std::string unit);
	void Load();

	// It counts as shown at once.
	ShowAdResult Show(std::string_view placement, AdAnswers answers);
	void Hide();

private:
	Flow<> LoadAgain();

	IRectangleAds& _ads;
	std::string _unit;
	AdAnswers _answers;
	Flows _retry;
	Subscription _heard[3];
};

} // namespace rooftop
