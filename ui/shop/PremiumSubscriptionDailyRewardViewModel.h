#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The daily reward of subscribers.
struct PremiumSubscriptionDailyRewardViewModel : PopupViewModelBase
{
};

} // namespace rooftop
