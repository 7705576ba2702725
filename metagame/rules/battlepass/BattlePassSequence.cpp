/*
 * Joins the rewards of one track, from the configuration, with the log of those collected, from
 * the state, for RewardTrack to build on.
 */
#include "metagame/rules/battlepass/BattlePassSequence.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/state/BattlePassState.h"

namespace rooftop {

BattlePassSequence::BattlePassSequence(std::shared_ptr<BattlePassSequenceState> state,
	const IBattlePassSequenceConfiguration& configuration, const BattlePass& pass)
	: _state(std::move(state)), _configuration(&configuration), _pass(pass)
{
	AssertUtils::NotNull(_state, "state");
}

BattlePassSequenceId BattlePassSequence::SequenceId() const { return _state->BattlePassSequenceId; }

const List<Owned<BattlePassConfig>>& BattlePassSequence::AllRewards() const
{
	// The reference leads into the configuration, so it is good for as long as that keeps the
	// track.
	return _configuration->Get(SequenceId()).BattlePassSet;
}

const List<CollectRewardLogEntry>& BattlePassSequence::CollectedRewardsLog() const
{
	return _state->CollectedRewardsLog;
}

// Neither saves nor checks that premium is activated; both are left to the caller.
void BattlePassSequence::CollectReward(bool useAlternateReward, int rewardLevel)
{
	// Checked before the log is touched: collecting level 3 a second time throws and leaves its
	// first entry as it was.
	if (IsRewardCollected(rewardLevel) || IsAllRewardsCollected())
		throw InvalidOperationException("Can't collect current reward now.");
	_state->CollectedRewardsLog.Add({rewardLevel, useAlternateReward});
}

} // namespace rooftop
