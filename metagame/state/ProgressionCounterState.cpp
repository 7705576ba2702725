/*
 * Describes a progression counter by its id and current value.
 */
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

DESCRIBE(ProgressionCounterState, Id, Current)

} // namespace rooftop
