#pragma once

#include "game/missions/waves/WavePhaseConfig.h"

namespace rooftop {

// Waves without end, over and over. Something else must end it, such as another phase of its group.
struct InfiniteWavesPhaseConfig : WavePhaseConfig
{
	List<WaveConfig> WavesConfig = Empty;
	bool StartBySignal = false;      // from `StartInfinityWavesSignal` to `StopInfinityWavesSignal`
	bool CullEnemyAnimators = false; // enemies whom nobody sees don't move their limbs

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(InfiniteWavesPhaseConfig)
};

} // namespace rooftop
