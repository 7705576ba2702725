/*
 * Turns a total of experience into a level and the progress towards the next one. With thresholds
 * 10, 30 and 60 for levels 1 to 3, an experience of 45 gives level 2 with 15 of 30.
 */
#pragma once

#include "metagame/config/Lookup.h"
#include "metagame/info/ProgressionLevelInfo.h"

namespace rooftop {

// Where an experience stands among levels, be they of a progression or of a battle-pass track.
template<class LevelConfig>
ProgressionLevelInfo FindLevelInfo(const List<Owned<LevelConfig>>& levels, int experience)
{
	const LevelConfig& last = Last(levels);
	const LevelConfig* reached = nullptr;
	// Keeps the last match, so the levels must be sorted by rising experience.
	for (const LevelConfig& level : Records(levels))
		if (level.ExperienceRequired <= experience)
			reached = &level;
	// Below the first threshold the level is 0, and progress counts from zero: 4 gives 4 of 10.
	if (!reached)
		return {0, experience, Records(levels).front().ExperienceRequired, false};
	// At the last level there is no next one to measure against, so both numbers are 0 and the
	// flag is set.
	if (reached == &last)
		return {reached->Level, 0, 0, true};

	// The next level is found by its number, not its position, so a gap in the numbers ends in an
	// exception.
	int nextLevel = reached->Level + 1;
	const LevelConfig& next = Found<InvalidOperationException>(
		FindFirst(levels, &LevelConfig::Level, nextLevel), "Can't find {0} with level {1}",
		DescriptionOf<LevelConfig>()->Name, nextLevel);
	return {reached->Level, experience - reached->ExperienceRequired,
		next.ExperienceRequired - reached->ExperienceRequired, false};
}

} // namespace rooftop
