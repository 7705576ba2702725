#pragma once

#include "game/missions/phases/PhaseGroup.h"

#include <optional>

namespace rooftop {

// Tasks one after another, such as the places of a delivery. It is won if all of them were, and lost as soon as the time
// for all together is up.
struct CompleteTaskInTimePhaseConfig : PhaseGroupConfig
{
	std::optional<float> Duration;    // seconds
	bool DisableProgressView = false; // the player sees no count of them

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(CompleteTaskInTimePhaseConfig)
};

} // namespace rooftop
