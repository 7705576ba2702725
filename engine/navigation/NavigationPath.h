#pragma once

#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

enum class PathStatus
{
	None,     // there is no ground near its start or its goal
	Partial,  // ends somewhere on the way, or near the goal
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
