/*
 * Describes the set of mission events and the count for each.
 */
#include "metagame/state/EventMissionSetState.h"

namespace rooftop {

DESCRIBE(EventMissionState, EventMissionId, CompletedMissionsCount)
DESCRIBE(EventMissionSetState, EventStates)

} // namespace rooftop
