/*
 * Registers progressions and their levels, and finds a level by its number.
 */
#include "metagame/config/progress/ProgressionConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

DESCRIBE(ProgressionLevelConfig, Level, ExperienceRequired, LocalizedMainRewardLabelKey, MainRewardContent,
	LocalizedAlternateRewardLabelKey, AlternateRewardContent, IsHighlighted, IsAdWatch, RewardItemIconScale)
DESCRIBE(ProgressionConfig, CampaignLevelRequiredForUnlock, CounterExperienceRewards, Levels)

const ProgressionLevelConfig& ProgressionConfig::GetLevelConfig(int level) const
{
	// Compares the Level member, not an index. Levels start from 1, so the level 0 that
	// FindLevelInfo reports before the first threshold has no record here and must not be passed
	// in.
	return Found(FindSingle(Levels, &ProgressionLevelConfig::Level, level), "Can't find {0} with level {1}",
		"ProgressionLevelConfig", level);
}

} // namespace rooftop
