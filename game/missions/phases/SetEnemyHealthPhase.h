#pragma once

#include "game/enemies/EnemyGroupId.h"
#include "game/missions/DebugMissionUnitGroup.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

// From the mission's preparation on, whoever joins the group gets the health that the groups name for his kind.
struct SetEnemyHealthPhaseConfig : IPhaseConfig
{
	List<DebugMissionUnitGroup> DebugMissionUnitGroups = Empty;
	rooftop::EnemyGroupId EnemyGroupId;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetEnemyHealthPhaseConfig)
};

} // namespace rooftop
