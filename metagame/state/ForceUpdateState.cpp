/*
 * Describes the time until which a skippable update request waits.
 */
#include "metagame/state/ForceUpdateState.h"

namespace rooftop {

DESCRIBE(ForceUpdateState, ForceUpdateAvailableTime)

} // namespace rooftop
