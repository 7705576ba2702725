#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"

#include <memory>

namespace rooftop {

struct ContentItem;
struct IBattlePassContentInfo;

// The reward of a battle-pass level as the player may claim it.
struct BattlePassRewardInfo
{
	static BattlePassRewardInfo FromContentInfo(const IBattlePassContentInfo& battlePassInfo,
		bool useAlternateReward, bool isCollected);

	int Level = 0;
	SpriteAssetId BackgroundAssetId;
	LocalizationId LocalizedRewardLabelKey;
	std::shared_ptr<const ContentItem> RewardContent;
	float IconScale = 0;
	bool IsCollected = false;
};

} // namespace rooftop
