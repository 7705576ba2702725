/*
 * Lists by name the members that describe calendars and their days as records.
 */
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"

#include "metagame/contents/ContentItem.h"

namespace rooftop {

// DailyRewardConfig declares none of these fields itself: they come from IDailyRewardContentInfo,
// so a rename there must be followed here.
DESCRIBE(DailyRewardConfig, Day, AvailableBackgroundSpriteId, UnavailableBackgroundSpriteId,
	LocalizedMainRewardLabelKey, MainRewardContent, LocalizedAlternateRewardLabelKey, AlternateRewardContent,
	IsHighlighted)
DESCRIBE(DailyRewardSequenceConfig, DailyRewardSequenceId, DailyRewardSet)

} // namespace rooftop
