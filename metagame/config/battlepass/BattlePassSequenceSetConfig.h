#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/OfferId.h"
#include "base/ids/SpriteAssetId.h"
#include "metagame/config/progress/ProgressionCounterSetConfig.h"

namespace rooftop {

struct BattlePassSequenceConfig;

struct BattlePassViewConfig
{
	SpriteAssetId LogoSpriteAssetId;
	SpriteAssetId LevelSpriteAssetId;
	LocalizationId LevelUpTitle;

	DESCRIBED(BattlePassViewConfig)
};

// The battle pass. Its tracks share one experience.
struct BattlePassSequenceSetConfig
{
	rooftop::OfferId OfferId; // opens the premium track
	int CampaignLevelRequiredForUnlock = 0;
	List<Owned<BattlePassSequenceConfig>> Items;
	ProgressionCounterExperienceRewards CounterExperienceRewards;
	Owned<BattlePassViewConfig> ViewConfig;
	List<float> SliderValues; // where the bar between the tracks ends, from level 1 on

	DESCRIBED(BattlePassSequenceSetConfig)
};

} // namespace rooftop
