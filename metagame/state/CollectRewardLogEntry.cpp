/*
 * Describes one entry of a reward log by level and kind.
 */
#include "metagame/state/CollectRewardLogEntry.h"

namespace rooftop {

DESCRIBE(CollectRewardLogEntry, RewardLevel, IsAlternateReward)

} // namespace rooftop
