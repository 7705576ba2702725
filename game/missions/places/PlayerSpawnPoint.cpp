/*
 * Picks one of the listed spawn points, by id or by closeness to a position, and hands out the
 * scene object that carries it.
 */
#include "game/missions/places/PlayerSpawnPoint.h"

#include "engine/scene/SceneObject.h"
#include "game/missions/places/SpawnPoint.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(PlayerSpawnPoint, Component, SpawnPoints)

SceneObject& PlayerSpawnPoint::Get(const SpawnPointId& id) const
{
	// The fallback below takes element 0, so an empty list has to be refused first.
	if (SpawnPoints.IsEmpty())
		throw InvalidOperationException("The player has nowhere to begin.");
	const auto found = std::ranges::find_if(SpawnPoints, [&](const Ref<SpawnPoint>& point) { return point->Key == id; });
	return (found == SpawnPoints.end() ? SpawnPoints[0] : *found)->Object();
}

SceneObject* PlayerSpawnPoint::FindNearest(const Vector3& position) const
{
	SceneObject* nearest = nullptr;
	// Refs that point nowhere are skipped. At equal distance the earlier point stays, and null
	// comes back if no point is left.
	for (const Ref<SpawnPoint>& point : SpawnPoints)
		if (point && (!nearest || Distance(point->Object().Position(), position) < Distance(nearest->Position(), position)))
			nearest = &point->Object();
	return nearest;
}

} // namespace rooftop
