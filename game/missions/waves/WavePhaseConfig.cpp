#include "game/missions/waves/WavePhaseConfig.h"

#include "game/enemies/BrainConfig.h"

namespace rooftop {

DESCRIBE_DERIVED(WavePhaseConfig, IPhaseConfig, SpawnPointId, BotsBrainConfig, EnemyGroupId)

} // namespace rooftop
