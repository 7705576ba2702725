#pragma once

#include "game/missions/IPhaseConfig.h"
#include "game/missions/ScreenHelper.h"

namespace rooftop {

// Windows come and go, such as the buttons of the battle around a cutscene.
struct SetActiveScreenPhaseConfig : IPhaseConfig
{
	float CompleteDelay = 0; // seconds until the next phase
	List<SetScreenConfig> Screens = Empty;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetActiveScreenPhaseConfig)
};

} // namespace rooftop
