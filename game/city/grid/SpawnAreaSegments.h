#pragma once

#include "base/Ref.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

namespace rooftop {

struct Road;

// A round patch of ground where a passer-by may appear.
struct NpcNavMeshSpawnAreaSegment
{
	Vector3 SquareCenter;
	float Radius = 0;
};

// A stretch of a lane where a car may appear.
struct CarSpawnAreaSegment
{
	Ref<rooftop::Road> Road;
	int Lane = 0;
	Vector2 SpawnSegment; // from and to, 0 where the lane begins and 1 where it ends
};

} // namespace rooftop
