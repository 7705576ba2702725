#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/SceneId.h"
#include "base/records/Describe.h"
#include "metagame/info/IArenaViewInfo.h"

namespace rooftop {

struct IConditionConfig;

struct ArenaLevelRewardConfig
{
	int ArenaLevel = 0;
	List<Owned<IContent>> Rewards;

	DESCRIBED(ArenaLevelRewardConfig)
};

// What the missions of an arena give. Only special levels have an entry of their own.
struct ArenaRewardConfig
{
	const List<Owned<IContent>>& GetRewards(int arenaLevel) const;

	List<Owned<ArenaLevelRewardConfig>> ArenaRewardConfigs;
	List<Owned<IContent>> DefaultReward;

	DESCRIBED(ArenaRewardConfig)
};

struct ArenaViewConfig : IArenaViewInfo
{
	DESCRIBED(ArenaViewConfig)
};

// A place of its own where one fight follows the other. Its level is the number of missions completed there.
struct ArenaConfig
{
	rooftop::ArenaId ArenaId;
	Owned<IConditionConfig> NeedArenaLoadCondition;     // if met after a campaign mission, the game goes there
	SceneId ArenaSceneId;
	bool HasPostBattleScreen = false;                   // which takes the place of the progress popup
	float SecondsToHideNotification = 0;                // the next mission waits for it
	List<int> DisabledProgressPopupArenaLevels;         // the progress popup isn't shown after these
	Owned<ArenaRewardConfig> RewardConfig;
	Owned<rooftop::ArenaViewConfig> ArenaViewConfig;
	Owned<IConditionConfig> ArenaAvailabilityCondition; // while met, the player can enter from the city

	DESCRIBED(ArenaConfig)
};

} // namespace rooftop
