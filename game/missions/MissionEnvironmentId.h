#pragma once

#include "game/enemies/EnemyGroupId.h"

namespace rooftop {

// The id of a mission that was placed in the city.
struct MissionEnvironmentId : Id<MissionEnvironmentId>
{
	using Id::Id;

	EnemyGroupId EnemyGroup() const { return EnemyGroupId(View()); } // the group of all its enemies
};

} // namespace rooftop
