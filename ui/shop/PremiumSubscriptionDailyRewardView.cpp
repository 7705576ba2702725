/*
 * Shows the subscribers' daily rewards with either a collect button or the time until the next
 * reward. Refresh fills the list and starts the countdown, whose ticks then make the view ask for
 * a new time and print it.
 */
#include "ui/shop/PremiumSubscriptionDailyRewardView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "ui/widgets/ContentItemView.h"
#include "ui/widgets/Countdown.h"

namespace rooftop {

DESCRIBE_DERIVED(PremiumSubscriptionDailyRewardItemView, ViewBase, ContentItemView, ClaimedRewardAlpha)
DESCRIBE_DERIVED(PremiumSubscriptionDailyRewardView, ViewBase, Rewards, Timer, CloseButton, CollectButton, TimerButton,
	Countdown)

void PremiumSubscriptionDailyRewardItemView::OnBind()
{
	BindChild(*ContentItemView, ViewModel()->ContentItemViewModel);
}

void PremiumSubscriptionDailyRewardItemView::SetIsReady(bool isReady)
{
	// A reward that can't be collected is dimmed, not hidden.
	CanvasGroup->Opacity = isReady ? 1 : ClaimedRewardAlpha;
}

void PremiumSubscriptionDailyRewardView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Back);
	OnClick(*CollectButton, ViewModel()->Collect);
	// The subscription is tied to the binding, so ticks don't reach a view model that is no longer
	// bound.
	WhileBound(Countdown->Tick.Subscribe([this] { ShowTimeLeft(); }));
}

void PremiumSubscriptionDailyRewardView::SetIsReady(bool isReady)
{
	// The two buttons exclude each other, so one of them is shown at a time.
	SetShown(CollectButton, isReady);
	SetShown(TimerButton, !isReady);
}

void PremiumSubscriptionDailyRewardView::Refresh()
{
	// The rewards are a plain vector that announces no change, so the view model has to execute
	// `Refresh` after it fills them.
	Rewards.Show(ViewModel()->RewardViewModels);
	Countdown->Start();
}

void PremiumSubscriptionDailyRewardView::ShowTimeLeft()
{
	// This must come first: it lets the view model renew RefreshTimer, which the next line reads.
	ViewModel()->UpdateTimer.Execute();
	Timer.Update(Countdown->TextOf(ViewModel()->RefreshTimer.Value()));
}

} // namespace rooftop
