#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

// The space between two spheres round one centre. The radius holds the inner and the outer one.
struct Ring
{
	Vector3 Center;
	Vector2 Radius;
};

class CircleAreasUtility
{
public:
	static bool IsPointInRingArea(const Ring& ring, const Vector3& point);

	// Whether the first ring, taken as a full disc, reaches into the second.
	static bool HasIntersection(const Ring& ring1, const Ring& ring2);

	// A point at the height of the centre, by the default random service. It may lie outside the ring, since the direction
	// isn't of length 1.
	static Vector3 GetRandomPoint(const Ring& ring);

	// Tries so many random points of the second ring; none where all of them missed the first.
	static std::optional<Vector3> TryFindRandomPointInIntersectionOfRings(const Ring& ring1, const Ring& ring2, int iterations);
};

} // namespace rooftop
