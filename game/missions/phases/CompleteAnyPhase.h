#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// Plays all phases at once, until the first one ends. It is won if that one was.
struct CompleteAnyPhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(CompleteAnyPhaseConfig)
};

} // namespace rooftop
