/*
 * Describes a district's progress as its id added to ProgressionState.
 */
#include "metagame/state/DistrictProgressionSetState.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionState, ProgressionState, DistrictId)
DESCRIBE(DistrictProgressionSetState, Districts)

} // namespace rooftop
