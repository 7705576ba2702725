#pragma once

#include "metagame/config/ConfigCheck.h"

namespace rooftop {

struct RewardWithAlternate;

// The reward of a level or day, whose main content may be owned already.
void CheckReward(const RewardWithAlternate& reward, ConfigCheck& check);

// The same for a level, which the screens present in a way of their own.
void CheckLevelReward(const RewardWithAlternate& reward, ConfigCheck& check);

// Levels of a progression or of a battle-pass track.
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
