/*
 * Lists the settings that wave phases share and fills the place, the group and the waiting from a
 * mission, while BotsBrainConfig stays as it was.
 */
#include "game/missions/waves/WavePhaseConfig.h"

#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"

namespace rooftop {

DESCRIBE_DERIVED(WavePhaseConfig, IPhaseConfig, SpawnPointId, BotsBrainConfig, EnemyGroupId, WaitsForPlayer)

void WavePhaseConfig::TakePlaceIn(const IMissionInfo& mission)
{
	SpawnPointId = mission.MissionStartPoint();
	EnemyGroupId = mission.MissionEnvironmentId().EnemyGroup();
	// Enemies wait only where the mission has no entry point for the player.
	WaitsForPlayer = !mission.PlayerEntryPoint();
}

} // namespace rooftop
