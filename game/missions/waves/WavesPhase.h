#pragma once

#include "game/missions/waves/WavePhaseConfig.h"

namespace rooftop {

// One wave after another, until all are beaten.
struct WavesPhaseConfig : WavePhaseConfig
{
	List<WaveConfig> WavesConfig = Empty;
	float CompleteCondition = 1;  // how much of all their health must be gone. Below 1 the others vanish.
	bool ClearUnitsOnExit = false; // also the dead vanish at once

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(WavesPhaseConfig)
};

} // namespace rooftop
