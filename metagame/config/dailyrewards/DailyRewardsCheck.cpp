/*
 * Checks the calendars and their views in the game config. Calendars are checked for ids, days and
 * rewards, then the view set for the type it names as current.
 */
#include "metagame/config/GameConfig.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/config/dailyrewards/DailyRewardViewSetConfig.h"
#include "metagame/config/progress/LevelsCheck.h"

namespace rooftop {

void CheckDailyRewards(const GameConfig& config, ConfigCheck& check)
{
	check.Define(config.DailyRewardSequenceSet, &DailyRewardSequenceConfig::DailyRewardSequenceId);
	for (const DailyRewardSequenceConfig& calendar : Records(config.DailyRewardSequenceSet))
	{
		check.NotEmpty(calendar.DailyRewardSet);
		check.Consecutive(calendar.DailyRewardSet, &DailyRewardConfig::Day);
		for (const DailyRewardConfig& day : Records(calendar.DailyRewardSet))
			CheckReward(day, check);
	}
	check.Part(config.DailyRewardViewSet, [&](const DailyRewardViewSetConfig& views) {
		// A repeated type is just advice, as the lookup takes the first match and the second item
		// merely goes unused.
		check.Advise([&] { check.Unique(views.Items, &DailyRewardViewConfig::Type); });
		// The same search as in DailyRewardViewConfiguration::Get, which has nothing to return if
		// no item has the current type.
		check.Require(FindFirst(views.Items, &DailyRewardViewConfig::Type, views.CurrentViewType),
			views.CurrentViewType, "There is no view of this type.");
	});
}

} // namespace rooftop
