#pragma once

#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/progress/RewardTrack.h"

namespace rooftop {

struct BattlePassConfig;
struct BattlePassSequenceState;

// A track of rewards for the pass's levels. The premium one can be asked like the free one before it is bought.
class BattlePassSequence final : public RewardTrack<BattlePassConfig>
{
public:
	BattlePassSequence(std::shared_ptr<BattlePassSequenceState> state,
		const IBattlePassSequenceConfiguration& configuration, const BattlePass& pass);

	BattlePassSequenceId SequenceId() const;
	const List<Owned<BattlePassConfig>>& AllRewards() const override;
	const List<CollectRewardLogEntry>& CollectedRewardsLog() const override;

	// Only notes that the reward was collected, once for each level. Whether the level is reached is up to the caller.
	void CollectReward(bool useAlternateReward, int rewardLevel);

protected:
	int ReachedLevel() const override { return _pass.LevelInfo().Level; }

private:
	std::shared_ptr<BattlePassSequenceState> _state;
	const IBattlePassSequenceConfiguration* _configuration;
	BattlePass _pass;
};

} // namespace rooftop
