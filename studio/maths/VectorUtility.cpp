/*
 * Finds the nearest point of a segment and limits a vector's length.
 */
#include "studio/maths/VectorUtility.h"

namespace rooftop {

Vector3 VectorUtility::GetClosestPointOnLine(const Vector3& point, const Vector3& start, const Vector3& end)
{
	Vector3 way = end - start;
	Vector3 direction = way.Normalized();
	// Clamping the distance along the way keeps the point between both ends.
	return start + direction * std::clamp(Dot(point - start, direction), 0.0f, way.Length());
}

Vector3 VectorUtility::ClampMagnitude(const Vector3& vector, float min, float max)
{
	// Squares spare a root, but need `min` and `max` not to be negative.
	float squaredLength = vector.SquaredLength();
	if (squaredLength < min * min)
		return vector.Normalized() * min;
	return squaredLength > max * max ? vector.Normalized() * max : vector;
}

} // namespace rooftop
