/*
 * Enters its object under its key as soon as the storage is handed to it.
 */
#include "game/missions/places/SpawnPoint.h"

#include "base/container/Container.h"
#include "game/missions/ISpawnPointsProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(SpawnPoint, Component, Key)

void SpawnPoint::Construct(ISpawnPointsStorage& points) { points.Add(Key, Object()); }

} // namespace rooftop
