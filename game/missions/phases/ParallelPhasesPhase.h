#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// Plays all phases at once, until all have ended. It is won if all of them were.
struct ParallelPhasesPhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ParallelPhasesPhaseConfig)
};

} // namespace rooftop
