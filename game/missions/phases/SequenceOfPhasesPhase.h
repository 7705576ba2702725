#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// One after another, also behind one that was lost. It is won if all of them were.
struct SequenceOfPhasesPhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SequenceOfPhasesPhaseConfig)
};

} // namespace rooftop
