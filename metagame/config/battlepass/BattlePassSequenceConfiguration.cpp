/*
 * Answers questions about the battle pass from the provider's game config. Most methods start at
 * Set(), which looks up the pass anew on each call; the two that are given a track work on that
 * track alone. Levels and experience come from the tracks, while slider values and counter rewards
 * belong to the pass as a whole.
 */
#include "metagame/config/battlepass/BattlePassSequenceConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/progress/FindLevelInfo.h"

namespace rooftop {

OfferId BattlePassSequenceConfiguration::OfferId() const
{
	return Set().OfferId;
}

int BattlePassSequenceConfiguration::CampaignLevelRequiredForUnlock() const
{
	return Set().CampaignLevelRequiredForUnlock;
}

const BattlePassSequenceConfig& BattlePassSequenceConfiguration::Get(
	BattlePassSequenceId battlePassSequenceId) const
{
	// Checked before the lookup, so that an empty id is treated as a bad argument and not as a
	// missing track.
	AssertUtils::NotEmpty(battlePassSequenceId, "battlePassSequenceId");
	return Found(FindFirst(Set().Items, &BattlePassSequenceConfig::BattlePassSequenceId, battlePassSequenceId),
		"Can't find {0} for BattlePassSequenceId {1}", "BattlePassSequenceConfig", battlePassSequenceId);
}

std::vector<BattlePassSequenceId> BattlePassSequenceConfiguration::GetAllSequenceIds() const
{
	std::vector<BattlePassSequenceId> ids;
	// Keeps the order of the config.
	for (const BattlePassSequenceConfig& sequence : Records(Set().Items))
		ids.push_back(sequence.BattlePassSequenceId);
	return ids;
}

const BattlePassViewConfig& BattlePassSequenceConfiguration::GetViewConfig() const
{
	return Need(Set().ViewConfig, "ViewConfig");
}

ProgressionLevelInfo BattlePassSequenceConfiguration::GetLevelInfo(int currentExperience,
	const BattlePassSequenceConfig& battlePassConfig) const
{
	return FindLevelInfo(battlePassConfig.BattlePassSet, currentExperience);
}

int BattlePassSequenceConfiguration::GetMaxExperience(BattlePassSequenceId battlePassSequenceId) const
{
	// ExperienceRequired is a running total, so the last level already holds the maximum. Levels
	// at 100, 250 and 450 give 450, not their sum.
	return Last(Get(battlePassSequenceId).BattlePassSet).ExperienceRequired;
}

std::vector<const IProgressionCounterConfig*> BattlePassSequenceConfiguration::GetAllCounters() const
{
	// Joins two parts of the config: the pass's rewards tell which counters to get from the
	// ProgressionCounterSet.
	return Need(_provider.Get().ProgressionCounterSet, "ProgressionCounterSet")
		.GetCounters(Set().CounterExperienceRewards);
}

int BattlePassSequenceConfiguration::GetExperienceRequired(int level,
	const BattlePassSequenceConfig& config) const
{
	return config.GetLevelConfig(level).ExperienceRequired;
}

int BattlePassSequenceConfiguration::GetCounterExperienceReward(
	ProgressionCounterId progressionCounterId) const
{
	AssertUtils::NotEmpty(progressionCounterId, "progressionCounterId");
	return GetExperienceReward(Set().CounterExperienceRewards, progressionCounterId);
}

float BattlePassSequenceConfiguration::GetSliderValue(int level) const
{
	// Level 0 comes before the first entry of the list, so the bar is empty and no value is read.
	if (level == 0)
		return 0;
	const List<float>& values = Set().SliderValues;
	if (level < 0 || level > values.Count())
		throw ArgumentOutOfRangeException(Format("There is no slider value for level {0}.", level), "level");
	// Values start at level 1, hence the shift: with three values, level 3 reads index 2 and level
	// 4 has already thrown.
	return values[level - 1];
}

const BattlePassSequenceSetConfig& BattlePassSequenceConfiguration::Set() const
{
	return Need(_provider.Get().BattlePassSequenceSetConfig, "BattlePassSequenceSetConfig");
}

} // namespace rooftop
