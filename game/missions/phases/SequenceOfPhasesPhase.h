#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// Plays phases one after another, even after one that was lost. It is won if all of them were.
struct SequenceOfPhasesPhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SequenceOfPhasesPhaseConfig)
};

} // namespace rooftop
