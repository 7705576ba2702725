#pragma once

#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// A line of text.
struct TextNotificationViewModel : NotificationViewModelBase
{
};

} // namespace rooftop
