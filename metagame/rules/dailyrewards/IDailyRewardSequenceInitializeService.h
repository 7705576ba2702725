#pragma once

namespace rooftop {

class IDailyRewardSequenceInitializeService
{
public:
	virtual ~IDailyRewardSequenceInitializeService() = default;

	// Adds to the saved game, at every start, the calendars that were configured since.
	virtual void RefreshDailyRewards() = 0;
};

} // namespace rooftop
