#pragma once

#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/ReachPointPhase.h"

namespace rooftop {

// The player has to get to the start point.
struct ReachPointMissionConfig : MissionConfig
{
	float DetectDistance = 0; // metres
	List<GameObjectTransformConfig> SpawnPointIndicators = Empty;

	MissionType Type() const override { return MissionType::ReachPoint; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(ReachPointMissionConfig)
};

} // namespace rooftop
