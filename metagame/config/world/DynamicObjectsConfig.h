#pragma once

#include "base/ids/DynamicObjectGroupId.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

// How many cars or pedestrians there are around the player.
struct DynamicObjectGroupConfig
{
	DynamicObjectGroupId Id;
	float DelayBeforeRemove = 0;    // seconds that one lingers before it is disabled
	int MaxObjectsAmount = 0;       // all are created in advance
	int PreferredObjectsAmount = 0; // active around the player
	int MaxObjectsOnCell = 0;       // of the scene's grid
	float SpawnTickRate = 0;        // seconds between two attempts to place one
	bool DisableTick = false;
	bool DisableShuffle = false;    // cells are filled in their order, not a random one

	DESCRIBED(DynamicObjectGroupConfig)
};

// Each quality level has its own.
struct DynamicObjectsConfig
{
	List<Owned<DynamicObjectGroupConfig>> Groups = Empty;

	DESCRIBED(DynamicObjectsConfig)
};

// Nothing reads these two; authors may keep them.

struct DynamicGroupNamesConfig
{
	List<std::string> GroupNames = Empty;

	DESCRIBED(DynamicGroupNamesConfig)
};

struct TrafficConfig
{
	Vector2 UnitsCount;
	Vector2 CarsCount;

	DESCRIBED(TrafficConfig)
};

} // namespace rooftop
