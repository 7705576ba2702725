/*
 * Tests points and rings by their distances in space, and finds a shared point by trial: a cheap
 * overlap test first, then random points of one ring checked against the other.
 */
#include "studio/maths/CircleAreasUtility.h"

#include "base/random/RandomUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

bool CircleAreasUtility::IsPointInRingArea(const Ring& ring, const Vector3& point)
{
	return Vector2Utility::IsBetween(ring.Radius, Distance(point, ring.Center));
}

bool CircleAreasUtility::HasIntersection(const Ring& ring1, const Ring& ring2)
{
	// Unlike IsBetween, this needs x to be the inner radius and y the outer one.
	float distance = Distance(ring1.Center, ring2.Center);
	if (distance > ring2.Radius.x)
		return distance <= ring2.Radius.y || distance < ring2.Radius.y + ring1.Radius.y;
	// The first centre lies in the hole here: with an inner radius of 5, distance 1 and reach 3
	// give 4, which falls short.
	return distance + ring1.Radius.y >= ring2.Radius.x;
}

Vector3 CircleAreasUtility::GetRandomPoint(const Ring& ring)
{
	Vector2 direction = RandomServiceProvider::GetDefault()->InsideUnitCircle();
	float radius = RandomUtility::GetRandom(ring.Radius);
	return ring.Center + Vector3{direction.x * radius, 0, direction.y * radius};
}

std::optional<Vector3> CircleAreasUtility::TryFindRandomPointInIntersectionOfRings(
	const Ring& ring1, const Ring& ring2, int iterations)
{
	if (!HasIntersection(ring1, ring2))
		return std::nullopt;
	for (int i = 0; i < iterations; ++i)
	{
		Vector3 point = GetRandomPoint(ring2);
		if (IsPointInRingArea(ring1, point))
			return point;
	}
	return std::nullopt;
}

} // namespace rooftop
