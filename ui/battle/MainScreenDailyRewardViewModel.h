#pragma once

#include "base/time/Duration.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

// The button of the weekly rewards.
struct MainScreenDailyRewardViewModel : ComponentViewModelBase
{
	Property<Duration> TimeLeft; // until the next one
	Property<bool> IsActive;     // there at all
	Property<bool> IsReady;      // to be collected
	ActionCommand StartTimer;
	ActionCommand StopTimer;
	ActionCommand Click;
	ActionCommand UpdateTimer;   // the view is about to read `TimeLeft`
};

// The button of the rewards that subscribers get.
struct MainScreenSubscriptionRewardViewModel : ComponentViewModelBase
{
	Property<Duration> TimeLeft;
	Property<bool> IsActive;
	Property<bool> IsReady;
	ActionCommand StartTimer;
	ActionCommand Click;
	ActionCommand UpdateTimer;
};

// The button of an offer that ends some time.
struct MainScreenOfferViewModel : ComponentViewModelBase
{
	Property<bool> IsActive;
	Property<std::string> TimeLeft;
	ActionCommand ClickToOffer;
};

} // namespace rooftop
