#pragma once

#include "engine/scene/Component.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class ISpawnPointsStorage;

// Its object is a place that others find by its name, through `ISpawnPointsProvider`.
class SpawnPoint : public Component
{
public:
	SpawnPointId Key{""};

	void Construct(ISpawnPointsStorage& points);

	DESCRIBED(SpawnPoint)
};

} // namespace rooftop
