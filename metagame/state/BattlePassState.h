#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "base/records/Describe.h"
#include "metagame/state/CollectRewardLogEntry.h"
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

// One track of rewards.
struct BattlePassSequenceState
{
	rooftop::BattlePassSequenceId BattlePassSequenceId;
	List<CollectRewardLogEntry> CollectedRewardsLog = Empty;

	DESCRIBED(BattlePassSequenceState)
};

struct BattlePassState
{
	bool IsPremiumActivated = false;
	int Experience = 0;
	List<Owned<ProgressionCounterState>> Counters = Empty;
	List<Owned<BattlePassSequenceState>> BattlePassSequences = Empty;
	bool HasPromoBeenShown = false;
	bool ProgressionScreenShown = false;

	DESCRIBED(BattlePassState)
};

} // namespace rooftop
