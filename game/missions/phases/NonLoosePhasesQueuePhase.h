#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// One after another, and all over again when one is lost.
struct NonLoosePhasesQueuePhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(NonLoosePhasesQueuePhaseConfig)
};

} // namespace rooftop
