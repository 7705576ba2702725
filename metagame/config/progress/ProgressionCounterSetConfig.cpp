/*
 * Links what a progression pays per count with the counters themselves. A progression stores just
 * ids and experience, and the set resolves these ids to full records. An id that isn't found is an
 * error in either direction, never a silent zero or null.
 */
#include "metagame/config/progress/ProgressionCounterSetConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"

namespace rooftop {

DESCRIBE(ProgressionCounterExperienceRewardConfig, ProgressionCounterId, ExperienceReward)
DESCRIBE(ProgressionCounterSetConfig, Items)

int GetExperienceReward(const ProgressionCounterExperienceRewards& rewards, ProgressionCounterId counterId)
{
	// A counter that this progression doesn't list fails here, even if the counter exists in the
	// set.
	return Found<InvalidOperationException>(
		FindFirst(rewards, &ProgressionCounterExperienceRewardConfig::ProgressionCounterId, counterId),
		"Can't find {0} for counter {1}", "ExperienceReward", counterId).ExperienceReward;
}

const IProgressionCounterConfig& ProgressionCounterSetConfig::GetProgressionCounterConfig(
	ProgressionCounterId progressionCounterId) const
{
	return Found(FindSingle(Items, &IProgressionCounterConfig::Id, progressionCounterId),
		"Can't find {0} with id {1}", "ProgressionCounterConfig", progressionCounterId);
}

// The result has one pointer per reward, in the same order, so indexes match. None is null, as an
// unknown id fails before. The pointers lead into Items and are valid just as long as this set is.
std::vector<const IProgressionCounterConfig*> ProgressionCounterSetConfig::GetCounters(
	const ProgressionCounterExperienceRewards& rewards) const
{
	std::vector<const IProgressionCounterConfig*> counters;
	for (const ProgressionCounterExperienceRewardConfig& reward : Records(rewards))
		counters.push_back(&GetProgressionCounterConfig(reward.ProgressionCounterId));
	return counters;
}

} // namespace rooftop
