#pragma once

#include "metagame/config/progress/ProgressionCounterSetConfig.h"
#include "metagame/info/IProgressionRewardInfo.h"

namespace rooftop {

struct ProgressionLevelConfig : IProgressionRewardInfo
{
	int ExperienceRequired = 0; // in total, from the start

	DESCRIBED(ProgressionLevelConfig)
};

// Levels that are reached by experience, each with a reward.
struct ProgressionConfig
{
	const ProgressionLevelConfig& GetLevelConfig(int level) const;

	int CampaignLevelRequiredForUnlock = 0;
	ProgressionCounterExperienceRewards CounterExperienceRewards;
	List<Owned<ProgressionLevelConfig>> Levels; // from 1, each dearer than the one before

	DESCRIBED(ProgressionConfig)
};

} // namespace rooftop
