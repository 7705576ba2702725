#pragma once

#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

enum class PathStatus
{
	None,     // neither start nor goal may lie far from where people can walk
	Partial,  // ends where it comes nearest to the goal
	Complete,
};

// A way over the ground, corner by corner from its start to its end. Whoever asks again and again keeps one,
// so that no memory is needed.
struct NavigationPath
{
	PathStatus Status = PathStatus::None;
	std::vector<Vector3> Corners;
};

} // namespace rooftop
