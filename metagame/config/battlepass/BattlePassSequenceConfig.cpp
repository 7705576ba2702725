/*
 * Lists the fields that describe a track and its levels, and finds a level within a track.
 */
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

DESCRIBE(BattlePassConfig, Level, ExperienceRequired, BackgroundAssetId, LocalizedMainRewardLabelKey,
	MainRewardContent, LocalizedAlternateRewardLabelKey, AlternateRewardContent, IconScale)
DESCRIBE(BattlePassSequenceConfig, BattlePassSequenceId, BattlePassSet)

const BattlePassConfig& BattlePassSequenceConfig::GetLevelConfig(int level) const
{
	// Matches the Level field, not the position in the list, so level 1 is the entry that says 1.
	return Found(FindSingle(BattlePassSet, &BattlePassConfig::Level, level), "Can't find {0} with level {1}",
		"BattlePassConfig", level);
}

} // namespace rooftop
