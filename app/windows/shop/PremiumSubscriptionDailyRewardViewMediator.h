/*
 * Declares the mediator of the daily reward window, which brings together the subscription, the
 * service that pays out and the cash flight. The subscription is read through a const provider,
 * while the timer refresh and the claim go through the service. All of them are held by reference
 * and must outlive the mediator.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"

namespace rooftop {

// Forward declarations are enough for members held by reference; the source file includes the full
// types.
class CashFlight;
class IContentItemViewModelFactory;
class IPremiumSubscriptionProvider;
class IPremiumSubscriptionService;
class IUINavigator;
class IVisualNotificationsService;

// What subscribers get every day.
class PremiumSubscriptionDailyRewardViewMediator final : public PausingWindowMediator<PremiumSubscriptionDailyRewardViewModel>
{
public:
	PremiumSubscriptionDailyRewardViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator, IVisualNotificationsService& badges,
		const IPremiumSubscriptionProvider& subscriptions, IPremiumSubscriptionService& service,
		const IContentItemViewModelFactory& items, CashFlight& cash)
		: PausingWindowMediator("PremiumSubscriptionDailyRewardViewMediator"_window, windows, tracking, pause),
		  _navigator(navigator), _badges(badges), _subscriptions(subscriptions), _service(service), _items(items),
		  _cash(cash) {}

protected:
	void OnShow() override;
	void OnHide() override;
	void AfterShow() override;

private:
	// Needs the item that OnShow puts into the window, so it can't be called after OnHide.
	void UpdateView();
	void Collect();
	void Back();

	IUINavigator& _navigator;
	IVisualNotificationsService& _badges;
	const IPremiumSubscriptionProvider& _subscriptions;
	IPremiumSubscriptionService& _service;
	const IContentItemViewModelFactory& _items;
	CashFlight& _cash;
};

} // namespace rooftop
