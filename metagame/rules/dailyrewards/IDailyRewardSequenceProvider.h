/*
 * Looks up a calendar by id and returns it by value, so callers need DailyRewardSequence's full
 * definition.
 */
#pragma once

#include "base/ids/DailyRewardSequenceId.h"

namespace rooftop {

class DailyRewardSequence;

class IDailyRewardSequenceProvider
{
public:
	virtual ~IDailyRewardSequenceProvider() = default;

	virtual DailyRewardSequence Get(DailyRewardSequenceId dailyRewardSequenceId) const = 0;
};

} // namespace rooftop
