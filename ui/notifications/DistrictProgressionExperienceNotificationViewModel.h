#pragma once

#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// Experience gained in a district.
struct DistrictProgressionExperienceNotificationViewModel : NotificationViewModelBase
{
};

} // namespace rooftop
