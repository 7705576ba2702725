/*
 * Describes the text notification by fields that its base declares.
 */
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

DESCRIBE(TextNotificationConfig, MainColor, TextColor, MissionIconId, NotificationLocalizationId)

} // namespace rooftop
