#include "game/missions/kinds/ReachPointMissionConfig.h"

#include "game/missions/IMissionInfo.h"

namespace rooftop {

DESCRIBE_DERIVED(ReachPointMissionConfig, MissionConfig, DetectDistance, SpawnPointIndicators)

void ReachPointMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	auto& way = AddPhase<ReachPointPhaseConfig>(phases);
	way.TargetPoint = mission->MissionStartPoint();
	way.DetectDistance = DetectDistance;
	way.SpawnPointIndicators = SpawnPointIndicators;
	way.HideMissionIndicator = true;
	way.IndicatorType = mission->IndicatorType();
	way.MissionFamily = mission->Family();
	way.MissionType = mission->Type();
}

} // namespace rooftop
