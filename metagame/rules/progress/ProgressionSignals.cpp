/*
 * Lists the fields of the three progression signals for DESCRIBE, in the order in which the header
 * declares them.
 */
#include "metagame/rules/progress/ProgressionSignals.h"

namespace rooftop {

DESCRIBE(ProgressionCounterExperienceEarnedSignal, ExperienceEarned, ProgressionCounterId)
DESCRIBE(ProgressionExperienceChangedSignal, OldExperience, NewExperience, ProgressionCounterId)
DESCRIBE(ProgressionRewardCollectedSignal, Level, Reward)

} // namespace rooftop
