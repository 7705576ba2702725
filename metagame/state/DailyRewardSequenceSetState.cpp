/*
 * Describes a single daily reward sequence and the set that holds them all.
 */
#include "metagame/state/DailyRewardSequenceSetState.h"

namespace rooftop {

DESCRIBE(DailyRewardSequenceState, DailyRewardSequenceId, Timer, CollectedRewardsLog, IsFirstEnter)
DESCRIBE(DailyRewardSequenceSetState, DailyRewardSequences)

} // namespace rooftop
