#pragma once

#include "game/enemies/EnemyGroupId.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/SpawnPointId.h"
#include "game/missions/waves/WaveConfig.h"

namespace rooftop {

class IMissionInfo;
struct BrainConfig;

// What all fights against waves have in common. `WavesPhaseConfig` is the usual one.
struct WavePhaseConfig : IPhaseConfig
{
	rooftop::SpawnPointId SpawnPointId;                 // in whose district the kills count
	std::shared_ptr<const BrainConfig> BotsBrainConfig; // how the enemies share their attacks on the player; null: as always
	rooftop::EnemyGroupId EnemyGroupId;
	bool WaitsForPlayer = false;                        // if true, the enemies come in only when the player is near

	void TakePlaceIn(const IMissionInfo& mission); // the enemies are the mission's, and stand where it does

	DESCRIBED(WavePhaseConfig)
};

} // namespace rooftop
