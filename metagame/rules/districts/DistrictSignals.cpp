/*
 * Lists the fields that describe each district signal; a derived signal names its base first and
 * then only what it adds.
 */
#include "metagame/rules/districts/DistrictSignals.h"

namespace rooftop {

// No fields are listed because this signal adds none to its base.
DESCRIBE_DERIVED(DistrictProgressionCounterExperienceEarnedSignal, ProgressionCounterExperienceEarnedSignal)
DESCRIBE_DERIVED(DistrictProgressionExperienceChangedSignal, ProgressionExperienceChangedSignal, DistrictId)
DESCRIBE(DistrictProgressionLevelChangedSignal, DistrictId, OldLevel, NewLevel, ProgressionCounterId)
DESCRIBE_DERIVED(DistrictProgressionRewardCollectedSignal, ProgressionRewardCollectedSignal, DistrictId)

} // namespace rooftop
