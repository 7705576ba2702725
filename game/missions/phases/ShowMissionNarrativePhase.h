#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

class IMissionInfo;

// The player is told what the mission is about.
struct ShowMissionNarrativePhaseConfig : IPhaseConfig
{
	std::shared_ptr<const IMissionInfo> MissionInfo; // never authored: the mission itself makes this phase

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ShowMissionNarrativePhaseConfig)
};

} // namespace rooftop
