/*
 * Answers questions about progressions in two ways. Methods that are given a ProgressionConfig
 * work on that record, whoever owns it, and just the counters need the game config besides.
 * Methods that are given a DistrictId first find the district's record through the config provider
 * and then return a part of it.
 */
#include "metagame/config/progress/DistrictProgressionConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/progress/FindLevelInfo.h"
#include "metagame/config/progress/IDistrictProgressionConfigProvider.h"

namespace rooftop {

std::vector<const IProgressionCounterConfig*> DistrictProgressionConfiguration::GetAllCounters(
	const ProgressionConfig& config) const
{
	// The progression knows its counters by id alone. The shared set turns these ids into the
	// counters' records, in the order of the rewards.
	return Need(_provider.Get().ProgressionCounterSet, "ProgressionCounterSet")
		.GetCounters(config.CounterExperienceRewards);
}

int DistrictProgressionConfiguration::GetMaxExperience(const ProgressionConfig& config) const
{
	// Experience is stored as a total from the start, so the last level's threshold is the
	// maximum. This relies on levels that are sorted by rising experience.
	return Last(config.Levels).ExperienceRequired;
}

ProgressionLevelInfo DistrictProgressionConfiguration::GetLevelInfo(int currentExperience,
	const ProgressionConfig& config) const
{
	return FindLevelInfo(config.Levels, currentExperience);
}

int DistrictProgressionConfiguration::GetCounterExperienceReward(ProgressionCounterId progressionCounterId,
	const ProgressionConfig& config) const
{
	// An empty id is refused here, before the search could report it as a missing reward.
	AssertUtils::NotEmpty(progressionCounterId, "progressionCounterId");
	return GetExperienceReward(config.CounterExperienceRewards, progressionCounterId);
}

const List<Owned<ProgressionLevelConfig>>& DistrictProgressionConfiguration::GetAllRewards(
	const ProgressionConfig& config) const
{
	// Each level carries its own reward, so the levels are the rewards. The caller gets a
	// reference into the config, not a list of its own.
	return config.Levels;
}

int DistrictProgressionConfiguration::GetExperienceRequired(int level, const ProgressionConfig& config) const
{
	// This is the total from the start, not the step from the level before.
	return config.GetLevelConfig(level).ExperienceRequired;
}

const IProgressionUnitStandInfo& DistrictProgressionConfiguration::GetUnitStandInfo(
	DistrictId districtId) const
{
	return Need(_districtProgressionConfigProvider.Get(districtId).UnitStandConfig, "UnitStandConfig");
}

const IDistrictProgressionViewInfo& DistrictProgressionConfiguration::GetViewInfo(
	DistrictId districtId) const
{
	return Need(_districtProgressionConfigProvider.Get(districtId).ViewConfig, "ViewConfig");
}

} // namespace rooftop
