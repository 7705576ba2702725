#pragma once

#include "game/enemies/EnemyGroupId.h"

namespace rooftop {

// One placed mission.
struct MissionEnvironmentId : Id<MissionEnvironmentId>
{
	using Id::Id;

	EnemyGroupId EnemyGroup() const { return EnemyGroupId(View()); } // all its enemies
};

} // namespace rooftop
