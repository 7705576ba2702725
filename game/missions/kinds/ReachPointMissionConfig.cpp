/*
 * Builds the way to the mission's start point and copies the detect distance and the indicators
 * onto the phase config that `AddWayTo` returns.
 */
#include "game/missions/kinds/ReachPointMissionConfig.h"

#include "game/missions/IMissionInfo.h"

namespace rooftop {

DESCRIBE_DERIVED(ReachPointMissionConfig, MissionConfig, DetectDistance, SpawnPointIndicators)

void ReachPointMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	auto& way = AddWayTo(mission->MissionStartPoint(), *mission, phases);
	way.DetectDistance = DetectDistance;
	way.SpawnPointIndicators = SpawnPointIndicators;
	way.HideMissionIndicator = true;
}

} // namespace rooftop
