#pragma once

#include "base/ids/DailyRewardSequenceId.h"
#include "metagame/info/DailyRewardInfo.h"

#include <vector>

namespace rooftop {

struct IContent;

// The days of a calendar and their rewards.
class IDailyRewardSequenceService
{
public:
	virtual ~IDailyRewardSequenceService() = default;

	virtual std::vector<DailyRewardInfo> GetDailyRewards(DailyRewardSequenceId dailyRewardSequenceId) const = 0;

	// What was given; null if nothing. It doesn't ask whether the day has come.
	virtual std::shared_ptr<const IContent> CollectCurrentDailyReward(
		DailyRewardSequenceId dailyRewardSequenceId) = 0;

	virtual bool TryFirstEnter(DailyRewardSequenceId dailyRewardSequenceId) = 0; // true once in a game
};

} // namespace rooftop
