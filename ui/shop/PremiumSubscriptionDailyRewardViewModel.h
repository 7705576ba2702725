#pragma once

#include "base/time/Duration.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/widgets/ContentItemViewModel.h"

#include <vector>

namespace rooftop {

struct PremiumSubscriptionDailyRewardItemViewModel : ComponentViewModelBase
{
	rooftop::ContentItemViewModel ContentItemViewModel;
	Property<bool> IsReady; // to be collected

	SHOWN_WITH(ComponentViewModelBase, IsReady)
};

// The daily reward of subscribers.
struct PremiumSubscriptionDailyRewardViewModel : PopupViewModelBase
{
	std::vector<std::shared_ptr<PremiumSubscriptionDailyRewardItemViewModel>> RewardViewModels;
	Property<bool> IsReady;
	Property<Duration> RefreshTimer; // until the next one
	ActionCommand Collect;
	ActionCommand UpdateTimer;       // the view is about to read `RefreshTimer`
	ActionCommand Refresh;           // the rewards have changed
	ActionCommand Back;

	SHOWN_WITH(PopupViewModelBase, IsReady, Refresh)
};

} // namespace rooftop
