/*
 * Describes the kills that are counted for suit cases.
 */
#include "metagame/state/SuitCaseState.h"

namespace rooftop {

DESCRIBE(SuitCaseState, KilledEnemies)

} // namespace rooftop
