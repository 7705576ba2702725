/*
 * Flattens a day's description into the reward to show, plain or alternate.
 */
#include "metagame/info/DailyRewardInfo.h"

#include "metagame/info/IDailyRewardContentInfo.h"

namespace rooftop {

DailyRewardInfo DailyRewardInfo::FromContentInfo(const IDailyRewardContentInfo& dailyRewardInfo,
	bool useAlternateReward)
{
	// One flag picks both label and content, so they agree; both backgrounds are passed on,
	// whichever applies. Designated initialisers have to follow the order of the fields'
	// declaration.
	return {
		.Day = dailyRewardInfo.Day,
		.AvailableBackgroundSpriteId = dailyRewardInfo.AvailableBackgroundSpriteId,
		.UnavailableBackgroundSpriteId = dailyRewardInfo.UnavailableBackgroundSpriteId,
		.LocalizedRewardLabelKey = dailyRewardInfo.LabelKey(useAlternateReward),
		.RewardContent = dailyRewardInfo.Content(useAlternateReward),
		.IsHighlighted = dailyRewardInfo.IsHighlighted,
	};
}

} // namespace rooftop
