/*
 * Names the fields by which the arena states are described.
 */
#include "metagame/state/ArenaSetState.h"

namespace rooftop {

DESCRIBE(ArenaState, ArenaId, CompletedMissionsCount)
DESCRIBE(ArenaSetState, ArenaStates, CurrentArenaId)

} // namespace rooftop
