#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

struct QuickTimeEventConfiguration;

// The player hits buttons in time, or loses.
struct QuickTimeEventPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const QuickTimeEventConfiguration> Event;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(QuickTimeEventPhaseConfig)
};

} // namespace rooftop
