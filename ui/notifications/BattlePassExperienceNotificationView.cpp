/*
 * Describes the battle pass view, which adds no fields to its base.
 */
#include "ui/notifications/BattlePassExperienceNotificationView.h"

namespace rooftop {

DESCRIBE_DERIVED(BattlePassExperienceNotificationView, ProgressionExperienceNotificationView)

} // namespace rooftop
