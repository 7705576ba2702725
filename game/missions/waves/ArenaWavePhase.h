#pragma once

#include "game/missions/places/ActionPoint.h"
#include "game/missions/waves/WavePhaseConfig.h"

namespace rooftop {

class ArenaPortal;

// Only so many enemies fight at once. The others come one by one, out of portals that open where the player looks.
struct ArenaWavePhaseConfig : WavePhaseConfig
{
	List<Ref<ArenaPortal>> Portals = Empty;
	List<WaveUnitGroupConfig> UnitGroupConfigs = Empty; // one enemy each, in their order
	float CompleteCondition = 1;                        // how much of all their health must be gone. Below 1 the others vanish.
	int TargetEnemyCount = 0;                           // how many fight at once
	float ActivePortalDelay = 0;                        // seconds for which a portal stays open,
	float AppearDuration = 0;                           // for which it grows and shrinks,
	float SpawnEnemyDelay = 0;                          // and after which somebody steps out
	bool DisableArenaProgressionPopup = false;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ArenaWavePhaseConfig)
};

} // namespace rooftop
