#pragma once

#include "base/ids/InterstitialPlacementName.h"
#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

struct InternalStatsState
{
	Map<std::string, int> Data = Empty;   // named counters
	Map<int, int> SlowFrameRatio = Empty; // percent, by campaign level
	int CumulativeIncome = 0;             // of cash, like the next
	int CumulativeExpense = 0;
	int AdWatchedCount = 0;
	int RewardedAdWatchedCount = 0;
	int RewardedAdLastWatchedAtCampaignLevel = 0;
	DateTime LastRewardedWatched;         // universal, like the next
	Map<InterstitialPlacementName, DateTime> LastInterstitialShowTime = Empty;
	Map<InterstitialPlacementName, int> InterstitialShowCount = Empty;

	DESCRIBED(InternalStatsState)
};

} // namespace rooftop
