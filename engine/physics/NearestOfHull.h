#pragma once

#include "engine/physics/Volume.h"

namespace rooftop {

struct HullDistance
{
	Vector3d Apart; // from the obstacle's core to the mover's where they are nearest; zero where they overlap
	Vector3d Point; // there, on the obstacle's core
};

// The distance of two cores of any kind, once the mover has gone this way.
HullDistance NearestOfHull(const Volume& mover, const Vector3d& way, const Volume& obstacle);

} // namespace rooftop
