/*
 * Lists by name the members that describe the calendar's views and their set.
 */
#include "metagame/config/dailyrewards/DailyRewardViewSetConfig.h"

namespace rooftop {

DESCRIBE(DailyRewardViewConfig, Type, BackgroundSprite, RewardWrapperColor, HighlightedBorder,
	HighlightedBackground, ButtonSprite)
DESCRIBE(DailyRewardViewSetConfig, CurrentViewType, Items)

} // namespace rooftop
