#pragma once

namespace rooftop {

// Lets testers wait minutes for the next day, not until midnight.
struct DailyRewardCheatConfig
{
	bool UseCustomDelay = false;
	int DailyRewardTimerMinutes = 0;
};

} // namespace rooftop
