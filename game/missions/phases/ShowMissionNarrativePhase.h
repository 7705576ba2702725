#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

class IMissionInfo;

// The player is told what the mission is about. Only the mission itself can make this phase.
struct ShowMissionNarrativePhaseConfig : IPhaseConfig
{
	std::shared_ptr<const IMissionInfo> MissionInfo;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ShowMissionNarrativePhaseConfig)
};

} // namespace rooftop
