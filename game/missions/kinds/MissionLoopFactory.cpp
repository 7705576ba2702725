/*
 * Turns the phase configurations of a mission into a loop that can be played, and fills in
 * beforehand the metric for its success.
 */
#include "game/missions/kinds/MissionLoopFactory.h"

#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/PhasesMissionLoop.h"

namespace rooftop {

std::shared_ptr<IMissionLoop> MissionLoopFactory::Create(const IMissionInfo& mission) const
{
	// The district comes from the spawn point at which the mission starts.
	const CompleteMissionMetric success{.MissionFamily = mission.Family(), .MissionType = mission.Type(),
		.HasRewardScreen = mission.HasCompleteScreen(),
		.DistrictId = _points.Get(mission.MissionStartPoint()).DistrictId()};
	return std::make_shared<PhasesMissionLoop>(PhaseList(_phases, mission.GetPhases()), success, _metrics);
}

} // namespace rooftop
