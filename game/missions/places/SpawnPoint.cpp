#include "game/missions/places/SpawnPoint.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "game/missions/ISpawnPointsProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(SpawnPoint, Component, Key)
RULE(SpawnPoint, Key, Defines("place"))

void SpawnPoint::Construct(ISpawnPointsStorage& points) { points.Add(Key, Object()); }

} // namespace rooftop
