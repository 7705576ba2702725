#pragma once

#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// Experience gained for the battle pass.
struct BattlePassExperienceNotificationViewModel : NotificationViewModelBase
{
};

} // namespace rooftop
