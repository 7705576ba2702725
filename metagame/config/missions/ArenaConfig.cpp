/*
 * Names the fields of the arena records and picks the rewards for an arena level. ArenaViewConfig
 * adds no fields of its own, so those named for it come from IArenaViewInfo.
 */
#include "metagame/config/missions/ArenaConfig.h"

#include "metagame/config/Lookup.h"

namespace rooftop {

DESCRIBE(ArenaLevelRewardConfig, ArenaLevel, Rewards)
DESCRIBE(ArenaRewardConfig, ArenaRewardConfigs, DefaultReward)
DESCRIBE(IArenaContentItemViewInfo, Content, ContentItemIcon, IsFlip, LevelRequired, IconOffset, IconScale,
	ZRotationAngle, ProgressSprite)
DESCRIBE(ArenaViewConfig, MainColor, HeroBackgroundColor, BackgroundColor, SliderFillGradient,
	ProgressBarCount, StartWithVictoryMode, FillDuration, FillDelay, ProgressLabel, ContentItemView,
	OfferToCheck)
DESCRIBE(ArenaConfig, ArenaId, NeedArenaLoadCondition, ArenaSceneId, HasPostBattleScreen,
	SecondsToHideNotification, DisabledProgressPopupArenaLevels, RewardConfig, ArenaViewConfig,
	ArenaAvailabilityCondition)

const List<Owned<IContent>>& ArenaRewardConfig::GetRewards(int arenaLevel) const
{
	// With entries for levels 5 and 10, level 5 gets its own rewards and level 6 gets
	// DefaultReward. The entry replaces the default and isn't added to it, so an entry with an
	// empty list gives nothing.
	const ArenaLevelRewardConfig* level =
		FindFirst(ArenaRewardConfigs, &ArenaLevelRewardConfig::ArenaLevel, arenaLevel);
	return level ? level->Rewards : DefaultReward;
}

} // namespace rooftop
