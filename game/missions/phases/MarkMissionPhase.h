#pragma once

#include "game/missions/IPhaseConfig.h"

namespace rooftop {

class IMissionInfo;

// The mission's mark stands where it did in the beginning: a way to somewhere else has taken it away. Only the mission itself
// can make this phase.
struct MarkMissionPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const IMissionInfo> MissionInfo;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(MarkMissionPhaseConfig)
};

} // namespace rooftop
