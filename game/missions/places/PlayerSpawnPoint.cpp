#include "game/missions/places/PlayerSpawnPoint.h"

#include "engine/scene/SceneObject.h"
#include "game/missions/places/SpawnPoint.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(PlayerSpawnPoint, Component, SpawnPoints)

SceneObject& PlayerSpawnPoint::Get(const SpawnPointId& id) const
{
	if (SpawnPoints.IsEmpty())
		throw InvalidOperationException("The player has nowhere to begin.");
	const auto found = std::ranges::find_if(SpawnPoints, [&](const Ref<SpawnPoint>& point) { return point->Key == id; });
	return (found == SpawnPoints.end() ? SpawnPoints[0] : *found)->Object();
}

} // namespace rooftop
