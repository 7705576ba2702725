/*
 * Lists the fields that describe the battle pass as a whole and the look of its view.
 */
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"

namespace rooftop {

DESCRIBE(BattlePassViewConfig, LogoSpriteAssetId, LevelSpriteAssetId, LevelUpTitle)
DESCRIBE(BattlePassSequenceSetConfig, OfferId, CampaignLevelRequiredForUnlock, Items,
	CounterExperienceRewards, ViewConfig, SliderValues)

} // namespace rooftop
