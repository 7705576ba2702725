#pragma once

#include "ui/core/PopupViewModelBase.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

// Cash for watching an ad.
struct InstantMoneyViewModel : PopupViewModelBase
{
	ProcessingButtonViewModel WatchAdButton;

	// The view reads these when it begins to show.
	float CollectRewardTime = 0; // seconds that it stays
	int CashReward = 0;
	float AnchoredPositionX = 0;
	float AnchoredPositionY = 0;
	float Scale = 0;
	bool ShowPaidWatchSprite = false;

	ActionCommand ShowAnimation;
	ActionCommand HideAnimation;
	ActionCommand AnimationCompleted; // the offer has gone from the screen
	ActionCommand TryShowAds;

	SHOWN_WITH(PopupViewModelBase, ShowAnimation, HideAnimation)
};

} // namespace rooftop
