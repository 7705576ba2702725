/*
 * Describes the set of districts and its entries.
 */
#include "metagame/state/DistrictSetState.h"

namespace rooftop {

DESCRIBE(DistrictState, DistrictId)
DESCRIBE(DistrictSetState, Districts)

} // namespace rooftop
