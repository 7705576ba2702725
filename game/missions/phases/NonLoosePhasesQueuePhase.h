#pragma once

#include "game/missions/phases/PhaseGroup.h"

namespace rooftop {

// Plays phases one after another, and begins all over again when one is lost.
struct NonLoosePhasesQueuePhaseConfig : PhaseGroupConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(NonLoosePhasesQueuePhaseConfig)
};

} // namespace rooftop
