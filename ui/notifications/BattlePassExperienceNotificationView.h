/*
 * Binds the shared experience bar to the battle pass view model; filling, level-up and hiding come
 * from ProgressionExperienceNotificationView unchanged.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/notifications/BattlePassExperienceNotificationViewModel.h"
#include "ui/notifications/ProgressionExperienceNotificationView.h"

namespace rooftop {

class BattlePassExperienceNotificationView : public View<BattlePassExperienceNotificationView,
	BattlePassExperienceNotificationViewModel, ProgressionExperienceNotificationView>
{
	DESCRIBED(BattlePassExperienceNotificationView)
};

} // namespace rooftop
