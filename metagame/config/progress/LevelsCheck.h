#pragma once

#include "metagame/config/ConfigCheck.h"

namespace rooftop {

struct RewardWithAlternate;

// Checks the reward of a level or day. The player may own its main content already.
void CheckReward(const RewardWithAlternate& reward, ConfigCheck& check);

// Checks the reward of a level, which the screens present in a way of their own.
void CheckLevelReward(const RewardWithAlternate& reward, ConfigCheck& check);

// Checks the levels of a progression or of a battle-pass track.
template<class LevelConfig>
void CheckLevels(const List<Owned<LevelConfig>>& levels, ConfigCheck& check)
{
	check.NotEmpty(levels);
	check.Consecutive(levels, &LevelConfig::Level);
	check.Rising(levels, &LevelConfig::ExperienceRequired);
	for (const LevelConfig& level : Records(levels))
		CheckLevelReward(level, check);
}

} // namespace rooftop
