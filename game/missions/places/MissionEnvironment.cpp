/*
 * Describes the environment's two fields and brings in the full types that its header only names.
 */
#include "game/missions/places/MissionEnvironment.h"

#include "game/missions/PlayerEntryPoint.h"
#include "game/missions/kinds/MissionConfig.h"

namespace rooftop {

DESCRIBE_DERIVED(MissionEnvironment, Component, EntryPoint, MissionConfig)

} // namespace rooftop
