#pragma once

#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// A bar that moves on.
struct ProgressBarNotificationViewModel : NotificationViewModelBase
{
};

} // namespace rooftop
