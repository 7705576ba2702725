#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class VectorUtility
{
public:
	// The point of the way from `start` to `end` that is nearest.
	static Vector3 GetClosestPointOnLine(const Vector3& point, const Vector3& start, const Vector3& end);

	// Stretched or shortened to a length between the two; a vector without direction stays zero.
	static Vector3 ClampMagnitude(const Vector3& vector, float min, float max);
};

} // namespace rooftop
