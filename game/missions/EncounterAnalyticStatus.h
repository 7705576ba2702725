#pragma once

namespace rooftop {

// The status of an encounter, and what led to it.
enum class EncounterAnalyticStatus
{
	Initialize = 0,
	ActiveByTimer = 1,
	ActiveByHeroSense = 2,
	Accept = 3,
	SkipByDistance = 4,
	SkipByTime = 5,
	SkipByMissionConflict = 6,
	FailByDistance = 7,
	FailByDeath = 8,
	FailByMissionConflict = 9,
	Complete = 10,
};

} // namespace rooftop
