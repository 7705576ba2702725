/*
 * Describes whether a chain runs and the experience collected meanwhile.
 */
#include "metagame/state/MissionChainState.h"

namespace rooftop {

DESCRIBE(MissionChainState, IsSideMissionChainActive, CollectedProgressionExperience)

} // namespace rooftop
