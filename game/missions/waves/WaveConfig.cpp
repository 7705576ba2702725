/*
 * Lists a wave's fields for the record system and keeps its share for the next wave between 0 and
 * 1.
 */
#include "game/missions/waves/WaveConfig.h"

#include "engine/assets/ContentRule.h"
#include "game/missions/places/ActionPoint.h"

namespace rooftop {

DESCRIBE(WaveConfig, SpawnNextCondition, InstantSpawnOnPoints, ActionPoints)
RULE(WaveConfig, SpawnNextCondition, Between(0, 1))

} // namespace rooftop
