#pragma once

#include "base/ids/ProgressionCounterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct IProgressionCounterConfig;

// What one count is worth to a progression or to the battle pass.
struct ProgressionCounterExperienceRewardConfig
{
	rooftop::ProgressionCounterId ProgressionCounterId;
	int ExperienceReward = 0;

	DESCRIBED(ProgressionCounterExperienceRewardConfig)
};

// The counters that a progression uses, in the order in which they are shown.
using ProgressionCounterExperienceRewards = List<Owned<ProgressionCounterExperienceRewardConfig>>;

int GetExperienceReward(const ProgressionCounterExperienceRewards& rewards, ProgressionCounterId counterId);

// All counters there are.
struct ProgressionCounterSetConfig
{
	const IProgressionCounterConfig& GetProgressionCounterConfig(
		ProgressionCounterId progressionCounterId) const;

	// The counters of a progression, one for each of its entries.
	std::vector<const IProgressionCounterConfig*> GetCounters(
		const ProgressionCounterExperienceRewards& rewards) const;

	List<Owned<IProgressionCounterConfig>> Items;

	DESCRIBED(ProgressionCounterSetConfig)
};

} // namespace rooftop
