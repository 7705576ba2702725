/*
 * Holds the progress in the battle pass: the experience part comes from the base, while collected
 * rewards are logged per sequence. A new state has no premium and no sequences.
 */
#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "metagame/state/CollectRewardLogEntry.h"
#include "metagame/state/ExperienceState.h"

namespace rooftop {

// One track of rewards.
struct BattlePassSequenceState
{
	rooftop::BattlePassSequenceId BattlePassSequenceId;
	List<CollectRewardLogEntry> CollectedRewardsLog = Empty;

	DESCRIBED(BattlePassSequenceState)
};

struct BattlePassState : ExperienceState
{
	bool IsPremiumActivated = false;
	List<Owned<BattlePassSequenceState>> BattlePassSequences = Empty;
	bool HasPromoBeenShown = false;

	DESCRIBED(BattlePassState)
};

} // namespace rooftop
