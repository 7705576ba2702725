/*
 * Describes the fields of ExperienceState too, as that struct has no description.
 */
#include "metagame/state/ProgressionState.h"

namespace rooftop {

DESCRIBE(ProgressionState, Experience, CollectedRewardsLog, Counters, ProgressionScreenShown)

} // namespace rooftop
