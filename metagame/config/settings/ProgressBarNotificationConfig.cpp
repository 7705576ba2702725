/*
 * Describes the progress bar notification by fields that its base declares.
 */
#include "metagame/config/settings/ProgressBarNotificationConfig.h"

namespace rooftop {

DESCRIBE(ProgressBarNotificationConfig, SliderFillGradient, SliderBackgroundGradient, MainColor, TextColor,
	MissionIconId, NotificationLocalizationId)

} // namespace rooftop
