/*
 * Describes the component's three flags in addition to its Component base.
 */
#include "game/missions/PlayerEntryPoint.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayerEntryPoint, Component, MovePlayerToSpawnPoint, DisableTurnPlayerToMission, IsOnPillar)

} // namespace rooftop
