#pragma once

#include "base/records/List.h"
#include "metagame/state/CollectRewardLogEntry.h"

#include <optional>

namespace rooftop {

// Levels with a reward each, which can be collected once the level is reached, in any order. `LevelConfig` is a level of
// a district or of the battle pass.
template<class LevelConfig>
class RewardTrack
{
public:
	virtual ~RewardTrack() = default;

	virtual const List<Owned<LevelConfig>>& AllRewards() const = 0;
	virtual const List<CollectRewardLogEntry>& CollectedRewardsLog() const = 0;

	const LevelConfig& GetReward(int rewardLevel) const; // as long as there is any to collect
	int CurrentRewardLevel() const;                      // the first that isn't collected, or the one behind the last
	bool IsAnyRewardCollected() const { return !CollectedRewardsLog().IsEmpty(); }
	bool IsRewardCollected(int rewardLevel) const;
	bool CanCollectReward(int rewardLevel) const;
	bool CanCollectAnyRewards() const;

	// The next level whose reward can be collected. Behind the last level it begins again; it is never the given level.
	std::optional<int> FindNextRewardLevel(int currentLevel) const;

protected:
	virtual int ReachedLevel() const = 0;
	bool IsAllRewardsCollected() const;
};

} // namespace rooftop
