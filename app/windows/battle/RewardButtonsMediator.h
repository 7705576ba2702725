#pragma once

#include "app/windows/WindowPart.h"
#include "ui/battle/BattleScreenViewModel.h"

namespace rooftop {

class IDailyRewardSequenceProvider;
class IGameFeaturesConfiguration;
class IPremiumSubscription;
class IPremiumSubscriptionProvider;
class IPremiumSubscriptionService;
class IUINavigator;
class IVisualNotificationsService;
class IWindowProvider;
class SignalBus;

// The buttons of what the player gets every day, and of what subscribers get. They say how long it takes until the next.
class RewardButtonsMediator final : public WindowPart<BattleScreenViewModel>
{
public:
	RewardButtonsMediator(IWindowModelsFactory& windows, IUINavigator& navigator, IWindowProvider& windowProvider,
		SignalBus& signals, IVisualNotificationsService& badges, const IGameFeaturesConfiguration& features,
		const IPremiumSubscriptionProvider& subscriptions, IPremiumSubscriptionService& subscriptionService,
		const IDailyRewardSequenceProvider& dailyRewards);

protected:
	void OnShow() override;
	void AfterShow() override;

private:
	void OpenDailyRewards();
	void StartTimers();
	void ShowSubscriptionReward();
	void ShowDailyReward();

	IWindowProvider& _windows;
	SignalBus& _signals;
	IVisualNotificationsService& _badges;
	const IGameFeaturesConfiguration& _features;
	const IPremiumSubscriptionProvider& _subscriptions;
	IPremiumSubscriptionService& _subscriptionService;
	const IDailyRewardSequenceProvider& _dailyRewards;
	std::shared_ptr<IPremiumSubscription> _subscription; // while the screen is shown
	std::vector<Subscription> _clicks;
};

} // namespace rooftop
