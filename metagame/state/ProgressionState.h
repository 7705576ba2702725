#pragma once

#include "base/records/Describe.h"
#include "metagame/state/CollectRewardLogEntry.h"
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

struct ProgressionState
{
	int Experience = 0;
	List<CollectRewardLogEntry> CollectedRewardsLog = Empty;
	List<Owned<ProgressionCounterState>> Counters = Empty;
	bool ProgressionScreenShown = false;

	DESCRIBED(ProgressionState)
};

} // namespace rooftop
