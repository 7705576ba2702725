/*
 * Finds daily reward calendars in the game config. The config is asked of the provider on each
 * call and not kept here, so an answer reflects what the provider holds at that moment.
 */
#include "metagame/config/dailyrewards/DailyRewardSequenceConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"

namespace rooftop {

const DailyRewardSequenceConfig& DailyRewardSequenceConfiguration::Get(
	DailyRewardSequenceId dailyRewardSequenceId) const
{
	// Checked before the search, so that an empty id shows up as a bad argument and not as a
	// missing calendar.
	AssertUtils::NotEmpty(dailyRewardSequenceId, "dailyRewardSequenceId");
	const List<Owned<DailyRewardSequenceConfig>>& sequences = _provider.Get().DailyRewardSequenceSet;
	// The result refers into the config itself, so it must not be used after that config is gone.
	return Found(FindFirst(sequences, &DailyRewardSequenceConfig::DailyRewardSequenceId, dailyRewardSequenceId),
		"Can't find {0} for DailyRewardId {1}", "DailyRewardSequenceConfig", dailyRewardSequenceId);
}

// Ids come in config order and repeats are kept; with no calendars the vector is empty.
std::vector<DailyRewardSequenceId> DailyRewardSequenceConfiguration::GetAllDailyRewardIds() const
{
	std::vector<DailyRewardSequenceId> ids;
	for (const DailyRewardSequenceConfig& sequence : Records(_provider.Get().DailyRewardSequenceSet))
		ids.push_back(sequence.DailyRewardSequenceId);
	return ids;
}

} // namespace rooftop
