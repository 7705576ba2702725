/*
 * Shows the subscriber's daily reward with its countdown and lets him collect it. UpdateView
 * fetches the subscription and fills the one reward item, the ready flags and the timer; it runs
 * on showing, whenever the window asks for a timer update, and after a claim. OnShow creates the
 * item and OnHide drops it, so the methods between them count on a shown window.
 */
#include "app/windows/shop/PremiumSubscriptionDailyRewardViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/Timer.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

void PremiumSubscriptionDailyRewardViewMediator::OnShow()
{
	// UpdateView takes the front of this list, so the item must exist before its first call below.
	Window.RewardViewModels = {std::make_shared<PremiumSubscriptionDailyRewardItemViewModel>()};
	WhileShown(Window.Back.Subscribe([this] { Back(); }));
	WhileShown(Window.Collect.Subscribe([this] { Collect(); }));
	WhileShown(Window.UpdateTimer.Subscribe([this] { UpdateView(); }));
	UpdateView();
}

void PremiumSubscriptionDailyRewardViewMediator::OnHide()
{
	// The badge is cleared on hiding, whether or not he has collected the reward.
	_badges.SetAmount(VisualNotificationsList::SubscriptionDailyRewardUpdate, 0);
	Window.RewardViewModels.clear();
}

void PremiumSubscriptionDailyRewardViewMediator::AfterShow()
{
	Window.Refresh.Execute(); // the countdown only runs on a view that is seen
}

void PremiumSubscriptionDailyRewardViewMediator::UpdateView()
{
	const std::unique_ptr<IPremiumSubscription> subscription = _subscriptions.Get();
	if (!subscription->DailyRewardTimer().IsStarted())
		_service.RefreshDailyRewardTimer();
	const ContentItem reward = subscription->DailyReward();
	PremiumSubscriptionDailyRewardItemViewModel& item = *Window.RewardViewModels.front();
	_items.FillItemViewModel(item.ContentItemViewModel, reward.Content.Get(), reward.Rarity);
	const bool isReady = subscription->CanClaimDailyReward();
	item.IsReady.Set(isReady);
	Window.IsReady.Set(isReady);
	Window.RefreshTimer.Set(subscription->DailyRewardTimer().RemainingTime());
}

void PremiumSubscriptionDailyRewardViewMediator::Collect()
{
	// A tap while nothing can be claimed ends here, before anything is given or flies.
	if (!_service.CanClaimDailyReward())
		return;
	const ContentItem reward = _service.ClaimDailyReward();
	const auto* content = dynamic_cast<const ResourceContent*>(reward.Content.Get());
	// Only cash flies. Another resource, or content that is no resource, is claimed just the same
	// but without the flight.
	if (const auto* cash = content ? dynamic_cast<const Cash*>(content->Resource.Get()) : nullptr)
		_cash.Fly(cash->Amount.Value(), Window.RewardViewModels.front()->ContentItemViewModel.ViewTransform.Value());
	// Follows the claim, so that the ready flags and the remaining time are read again after it.
	UpdateView();
	Window.Refresh.Execute();
}

void PremiumSubscriptionDailyRewardViewMediator::Back()
{
	Window.Hide.Execute();
	_navigator.Show<BattleScreenViewModel>();
}

} // namespace rooftop
