/*
 * Names the field by which the mission progress is described.
 */
#include "metagame/state/ArenaMissionProgressState.h"

namespace rooftop {

DESCRIBE(ArenaMissionProgressState, CompletedMissionsCount)

} // namespace rooftop
