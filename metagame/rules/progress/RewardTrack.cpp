/*
 * Works out which rewards can be collected by comparing the configured levels with the log of
 * collected ones. Nothing is cached or changed here: AllRewards, CollectedRewardsLog and
 * ReachedLevel come from the derived class and are read anew for each question. CanCollectReward
 * joins the three, and CanCollectAnyRewards and FindNextRewardLevel build on it.
 */
#include "metagame/rules/progress/RewardTrack.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/progress/ProgressionConfig.h"

namespace rooftop {

template<class LevelConfig>
const LevelConfig& RewardTrack<LevelConfig>::GetReward(int rewardLevel) const
{
	// An empty list of rewards counts as all collected, so it throws here as well.
	if (IsAllRewardsCollected())
		throw InvalidOperationException("Can't get reward. All rewards has been collected.");
	return Found<InvalidOperationException>(FindFirst(AllRewards(), &LevelConfig::Level, rewardLevel),
		"Can't find {0} with level {1}", DescriptionOf<LevelConfig>()->Name, rewardLevel);
}

template<class LevelConfig>
int RewardTrack<LevelConfig>::CurrentRewardLevel() const
{
	for (const LevelConfig& reward : Records(AllRewards()))
		if (!IsRewardCollected(reward.Level))
			return reward.Level;
	// With levels 1, 2 and 3 all collected, the log has three entries and the answer is 4.
	return CollectedRewardsLog().Count() + 1;
}

template<class LevelConfig>
bool RewardTrack<LevelConfig>::IsRewardCollected(int rewardLevel) const
{
	auto isOfLevel = [&](const CollectRewardLogEntry& entry) { return entry.RewardLevel == rewardLevel; };
	return std::ranges::any_of(CollectedRewardsLog(), isOfLevel);
}

template<class LevelConfig>
bool RewardTrack<LevelConfig>::CanCollectReward(int rewardLevel) const
{
	return rewardLevel <= ReachedLevel() && FindFirst(AllRewards(), &LevelConfig::Level, rewardLevel)
		&& !IsRewardCollected(rewardLevel);
}

template<class LevelConfig>
bool RewardTrack<LevelConfig>::CanCollectAnyRewards() const
{
	return std::ranges::any_of(Records(AllRewards()),
		[&](const LevelConfig& reward) { return CanCollectReward(reward.Level); });
}

template<class LevelConfig>
std::optional<int> RewardTrack<LevelConfig>::FindNextRewardLevel(int currentLevel) const
{
	// The first collectable level below the current one, kept for the case that none follows. This
	// relies on ascending levels. If 1, 2 and 4 can be collected, 2 leads to 4, and 4 leads back
	// to 1.
	std::optional<int> before;
	for (const LevelConfig& reward : Records(AllRewards()))
	{
		if (reward.Level == currentLevel || !CanCollectReward(reward.Level))
			continue;
		if (reward.Level > currentLevel)
			return reward.Level;
		before = before.value_or(reward.Level);
	}
	return before;
}

template<class LevelConfig>
bool RewardTrack<LevelConfig>::IsAllRewardsCollected() const
{
	return std::ranges::all_of(Records(AllRewards()),
		[&](const LevelConfig& reward) { return IsRewardCollected(reward.Level); });
}

// The templates are defined in this file, so another kind of level needs its own line here to
// link.
template class RewardTrack<ProgressionLevelConfig>;
template class RewardTrack<BattlePassConfig>;

} // namespace rooftop
