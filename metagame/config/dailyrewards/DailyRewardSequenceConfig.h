#pragma once

#include "base/ids/DailyRewardSequenceId.h"
#include "base/records/Describe.h"
#include "metagame/info/IDailyRewardContentInfo.h"

namespace rooftop {

struct DailyRewardConfig : IDailyRewardContentInfo
{
	DESCRIBED(DailyRewardConfig)
};

// A calendar, which is gone through once.
struct DailyRewardSequenceConfig
{
	rooftop::DailyRewardSequenceId DailyRewardSequenceId;
	List<Owned<DailyRewardConfig>> DailyRewardSet; // from day 1 on

	DESCRIBED(DailyRewardSequenceConfig)
};

} // namespace rooftop
