/*
 * Adds a log of collected rewards to the saved experience and describes both together.
 */
#pragma once

#include "metagame/state/CollectRewardLogEntry.h"
#include "metagame/state/ExperienceState.h"

namespace rooftop {

struct ProgressionState : ExperienceState
{
	List<CollectRewardLogEntry> CollectedRewardsLog = Empty;

	DESCRIBED(ProgressionState)
};

} // namespace rooftop
