/*
 * Describes the camp's progress, which is just its list of completed missions.
 */
#include "metagame/state/DazuCampProgressState.h"

namespace rooftop {

DESCRIBE(DazuCampProgressState, CompletedMissions)

} // namespace rooftop
