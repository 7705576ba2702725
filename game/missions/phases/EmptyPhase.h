#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// Nothing happens. It stands where a mission needs a phase.
struct EmptyPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(EmptyPhaseConfig)
};

} // namespace rooftop
