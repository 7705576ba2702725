/*
 * Declares the popup for the subscribers' daily reward and the item views in its list. The popup
 * turns ready or waiting as a whole, while an item dims by its own state. The remaining time is
 * redrawn on the ticks of the countdown.
 */
#pragma once

#include "studio/canvas/UpdatableText.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"

namespace rooftop {

class ContentItemView;
class Countdown;

class PremiumSubscriptionDailyRewardItemView
	: public View<PremiumSubscriptionDailyRewardItemView, PremiumSubscriptionDailyRewardItemViewModel>
{
public:
	Ref<rooftop::ContentItemView> ContentItemView;
	// Opacity of an item that isn't ready; a ready one has 1.
	float ClaimedRewardAlpha = 0.4f;

	void SetIsReady(bool isReady);

	DESCRIBED(PremiumSubscriptionDailyRewardItemView)

protected:
	void OnBind() override;
};

class PremiumSubscriptionDailyRewardView
	: public View<PremiumSubscriptionDailyRewardView, PremiumSubscriptionDailyRewardViewModel>
{
public:
	ViewList<PremiumSubscriptionDailyRewardItemView> Rewards;
	UpdatableText Timer;
	Ref<Button> CloseButton;
	Ref<Button> CollectButton;
	// Takes the place of CollectButton while nothing can be collected.
	Ref<Button> TimerButton;
	Ref<rooftop::Countdown> Countdown;

	void SetIsReady(bool isReady);
	// Has to run at least once for the time to be shown, since it starts the countdown.
	void Refresh();

	DESCRIBED(PremiumSubscriptionDailyRewardView)

protected:
	void OnBind() override;

private:
	void ShowTimeLeft();
};

} // namespace rooftop
