#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// Nothing happens for a while.
struct DelayPhaseConfig : IPhaseConfig
{
	float Duration = 0; // seconds

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(DelayPhaseConfig)
};

} // namespace rooftop
