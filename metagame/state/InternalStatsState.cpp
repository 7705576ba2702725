/*
 * Describes the internal statistics: named counters, slow frames, the flow of cash and the showing
 * of ads.
 */
#include "metagame/state/InternalStatsState.h"

namespace rooftop {

DESCRIBE(InternalStatsState, Data, SlowFrameRatio, CumulativeIncome, CumulativeExpense, AdWatchedCount,
	RewardedAdWatchedCount, RewardedAdLastWatchedAtCampaignLevel, LastRewardedWatched, LastInterstitialShowTime,
	InterstitialShowCount)

} // namespace rooftop
