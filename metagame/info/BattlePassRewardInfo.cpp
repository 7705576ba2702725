/*
 * Flattens a battle-pass level's description into the reward to show, plain or alternate.
 */
#include "metagame/info/BattlePassRewardInfo.h"

#include "metagame/info/IBattlePassContentInfo.h"

namespace rooftop {

BattlePassRewardInfo BattlePassRewardInfo::FromContentInfo(const IBattlePassContentInfo& battlePassInfo,
	bool useAlternateReward, bool isCollected)
{
	// One flag picks both label and content, so they agree. An IconScale of 1.2 stays 1.2 for the
	// plain reward and becomes 0.75 with the flag.
	return {
		.Level = battlePassInfo.Level,
		.BackgroundAssetId = battlePassInfo.BackgroundAssetId,
		.LocalizedRewardLabelKey = battlePassInfo.LabelKey(useAlternateReward),
		.RewardContent = battlePassInfo.Content(useAlternateReward),
		.IconScale = useAlternateReward ? 0.75f : battlePassInfo.IconScale, // also for lack of an alternate
		.IsCollected = isCollected,
	};
}

} // namespace rooftop
