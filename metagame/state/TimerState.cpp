/*
 * Describes a timer, with the obsolete IsStarted still among its fields.
 */
#include "metagame/state/TimerState.h"

namespace rooftop {

DESCRIBE(TimerState, IsStarted, StartTime, Duration)

} // namespace rooftop
