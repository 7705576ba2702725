/*
 * Describes the saved surroundings, which consist of the time mode alone.
 */
#include "metagame/state/EnvironmentState.h"

namespace rooftop {

DESCRIBE(EnvironmentState, TimeMode)

} // namespace rooftop
