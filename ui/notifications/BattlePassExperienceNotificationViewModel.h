#pragma once

#include "ui/notifications/ProgressionExperienceNotificationViewModel.h"

namespace rooftop {

// Experience gained for the battle pass.
struct BattlePassExperienceNotificationViewModel : ProgressionExperienceNotificationViewModel
{
};

} // namespace rooftop
