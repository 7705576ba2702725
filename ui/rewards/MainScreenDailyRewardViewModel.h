#pragma once

#include "base/time/Duration.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

// A button that leads to a reward, or counts down to the next one.
struct MainScreenRewardViewModel : ComponentViewModelBase
{
	Property<Duration> TimeLeft; // until the next reward
	Property<bool> IsActive;     // whether the button is there at all
	Property<bool> IsReady;      // whether the reward can be collected
	ActionCommand StartTimer;
	ActionCommand Click;
	ActionCommand UpdateTimer; // the view is about to read `TimeLeft`

	SHOWN_WITH(ComponentViewModelBase, IsActive, IsReady, StartTimer)
};

// The button of the weekly rewards.
struct MainScreenDailyRewardViewModel : MainScreenRewardViewModel
{
	ActionCommand StopTimer;

	SHOWN_WITH(MainScreenRewardViewModel, StopTimer)
};

// The button of the rewards for subscribers.
struct MainScreenSubscriptionRewardViewModel : MainScreenRewardViewModel
{
};

// The button of an offer that comes again and again.
struct MainScreenOfferViewModel : ComponentViewModelBase
{
	Property<bool> IsActive;
	Property<std::string> TimeLeft; // until the offer comes again; empty while the player can have it
	ActionCommand ClickToOffer;

	SHOWN_WITH(ComponentViewModelBase, IsActive, (TimeLeft, Timer))
};

} // namespace rooftop
