#include "game/missions/waves/WaveConfig.h"

#include "game/missions/places/ActionPoint.h"

namespace rooftop {

DESCRIBE(WaveConfig, SpawnNextCondition, InstantSpawnOnPoints, ActionPoints)

} // namespace rooftop
