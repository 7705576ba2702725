#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A reward that was collected.
struct CollectRewardLogEntry
{
	int RewardLevel = 0; // the day in a calendar of daily rewards
	bool IsAlternateReward = false;

	DESCRIBED(CollectRewardLogEntry)
};

} // namespace rooftop
