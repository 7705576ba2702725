/*
 * Keeps the two daily reward buttons of the battle screen up to date and opens what a click on
 * them asks for. The click handlers are set up once in the constructor, while the listeners made
 * in OnShow are handed to WhileShown. StartTimers brings both buttons up to date and then starts
 * the timers of the active ones, and each timer's updates lead back to the same two refresh
 * methods. OnShow has to run before any refresh, since it fetches the subscription that they read.
 */
#include "app/windows/battle/RewardButtonsMediator.h"

#include "base/events/SignalBus.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"

namespace rooftop {

RewardButtonsMediator::RewardButtonsMediator(IWindowModelsFactory& windows, IUINavigator& navigator,
	IWindowProvider& windowProvider, SignalBus& signals, IVisualNotificationsService& badges,
	const IGameFeaturesConfiguration& features, const IPremiumSubscriptionProvider& subscriptions,
	IPremiumSubscriptionService& subscriptionService, const IDailyRewardSequenceProvider& dailyRewards)
	: WindowPart(windows), _windows(windowProvider), _signals(signals), _badges(badges), _features(features),
	  _subscriptions(subscriptions), _subscriptionService(subscriptionService), _dailyRewards(dailyRewards)
{
	_clicks.push_back(Window.DailyRewardViewModel.Click.Subscribe([this] { OpenDailyRewards(); }));
	// The navigator is captured by reference and isn't kept as a member, so it must live as long
	// as this click handler.
	_clicks.push_back(Window.SubscriptionRewardViewModel.Click.Subscribe(
		[&navigator] { navigator.Show<PremiumSubscriptionDailyRewardViewModel>(true); }));
}

void RewardButtonsMediator::OnShow()
{
	// Fetched again at each show, and before the listeners below, because ShowSubscriptionReward
	// dereferences it.
	_subscription = _subscriptions.Get();
	WhileShown(_signals.Subscribe<DailyRewardCollectedSignal>([this] { StartTimers(); }));
	WhileShown(Window.SubscriptionRewardViewModel.UpdateTimer.Subscribe([this] { ShowSubscriptionReward(); }));
	WhileShown(Window.DailyRewardViewModel.UpdateTimer.Subscribe([this] { ShowDailyReward(); }));
}

void RewardButtonsMediator::AfterShow()
{
	StartTimers(); // they only run on buttons that are seen
}

void RewardButtonsMediator::OpenDailyRewards()
{
	// The popup is filled in before TryShow, so it opens with the weekly set already selected.
	auto popup = _windows.GetPopup<DailyRewardsPopupViewModel>(true);
	popup->SelectedDailyRewardSet.Set(DailyRewardSequenceId::Weekly);
	popup->OpeningReason = OpeningReasonType::Manual;
	popup->TryShow.Execute();
}

void RewardButtonsMediator::StartTimers()
{
	// Both refreshes come first because they set IsActive, which decides below whose timer starts.
	ShowSubscriptionReward();
	ShowDailyReward();
	for (MainScreenRewardViewModel* button :
		std::initializer_list<MainScreenRewardViewModel*>{&Window.SubscriptionRewardViewModel, &Window.DailyRewardViewModel})
		if (button->IsActive.Value())
			button->StartTimer.Execute();
}

void RewardButtonsMediator::ShowSubscriptionReward()
{
	MainScreenSubscriptionRewardViewModel& button = Window.SubscriptionRewardViewModel;
	button.IsActive.Set(_subscription->IsActive());
	if (!button.IsActive.Value())
		return;
	// A timer that hasn't started has to be refreshed before the claim state and the remaining
	// time are read from it.
	if (!_subscription->DailyRewardTimer().IsStarted())
		_subscriptionService.RefreshDailyRewardTimer();
	const bool isReady = _subscription->CanClaimDailyReward();
	if (isReady)
		_badges.SetAmount(VisualNotificationsList::SubscriptionDailyRewardUpdate, 1);
	button.TimeLeft.Set(_subscription->DailyRewardTimer().RemainingTime());
	button.IsReady.Set(isReady);
}

void RewardButtonsMediator::ShowDailyReward()
{
	MainScreenDailyRewardViewModel& button = Window.DailyRewardViewModel;
	const DailyRewardSequence sequence = _dailyRewards.Get(DailyRewardSequenceId::Weekly);
	// The button needs both: the feature switched on and at least one reward of the week left to
	// collect.
	button.IsActive.Set(_features.Get().IsWeeklyDailyRewardsEnabled && !sequence.IsAllRewardsCollected());
	if (!button.IsActive.Value())
		return;
	const bool isReady = sequence.HasRewardToCollect();
	button.IsReady.Set(isReady);
	// Zero is written as well as one, so a badge from an earlier refresh goes when the button is
	// active but its reward isn't ready.
	_badges.SetAmount(VisualNotificationsList::WeeklyDailyRewardAvailable, isReady ? 1 : 0);
	// A ready reward has nothing to count down, so TimeLeft is only written while the player still
	// waits.
	if (isReady)
		button.StopTimer.Execute();
	else
		button.TimeLeft.Set(sequence.DailyRewardTimer().RemainingTime());
}

} // namespace rooftop
