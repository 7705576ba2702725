#include "game/missions/places/MissionEnvironment.h"

#include "game/missions/PlayerEntryPoint.h"

namespace rooftop {

DESCRIBE_DERIVED(MissionEnvironment, Component, EntryPoint, Phases)

} // namespace rooftop
