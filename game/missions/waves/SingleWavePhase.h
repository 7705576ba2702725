#pragma once

#include "game/missions/waves/WavePhaseConfig.h"

namespace rooftop {

// One wave. Enemies who are left stay when the phase is over.
struct SingleWavePhaseConfig : WavePhaseConfig
{
	bool AutoStartEnemyBehaviour = false; // or else they attack from `StartSingleWaveSignal` on
	WaveConfig Wave;
	float CompleteCondition = 1;          // how much of their health must be gone

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SingleWavePhaseConfig)
};

} // namespace rooftop
