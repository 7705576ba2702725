/*
 * Keeps, for each sequence of daily rewards, its timer and the log of what was collected.
 */
#pragma once

#include "base/ids/DailyRewardSequenceId.h"
#include "base/records/Describe.h"
#include "metagame/state/CollectRewardLogEntry.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

struct DailyRewardSequenceState
{
	// The type is qualified because the field bears the same name within the struct.
	rooftop::DailyRewardSequenceId DailyRewardSequenceId;
	Owned<TimerState> Timer = New; // until the next day's reward
	List<CollectRewardLogEntry> CollectedRewardsLog = Empty;
	bool IsFirstEnter = true;

	DESCRIBED(DailyRewardSequenceState)
};

struct DailyRewardSequenceSetState
{
	List<Owned<DailyRewardSequenceState>> DailyRewardSequences = Empty;

	DESCRIBED(DailyRewardSequenceSetState)
};

} // namespace rooftop
