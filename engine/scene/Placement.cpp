/*
 * Converts points and whole placements between the space inside a placement and the one around it.
 * Outward it scales, turns and then moves; inward it undoes these in reverse. With position x 10,
 * scale 2 and no rotation, x 1 becomes 12, and (12 - 10) / 2 gives 1 again.
 */
#include "engine/scene/Placement.h"

namespace rooftop {

namespace {

Vector3 Stretch(const Vector3& vector, const Vector3& scale)
{
	return {vector.x * scale.x, vector.y * scale.y, vector.z * scale.z};
}

// A length that was scaled to 0 can't be scaled back, and stays 0.
float Shrink(float length, float scale) { return scale == 0 ? 0 : length / scale; }

Vector3 Shrink(const Vector3& vector, const Vector3& scale)
{
	return {Shrink(vector.x, scale.x), Shrink(vector.y, scale.y), Shrink(vector.z, scale.z)};
}

} // namespace

Vector3 Placement::ToOuter(const Vector3& point) const
{
	return Position + Rotation * Stretch(point, Scale);
}

Vector3 Placement::ToInner(const Vector3& point) const
{
	return Shrink(Rotation.Inverse() * (point - Position), Scale);
}

Placement Placement::ToOuter(const Placement& inner) const
{
	// Scales are multiplied axis by axis, whatever the inner rotation is.
	return {ToOuter(inner.Position), Rotation * inner.Rotation, Stretch(inner.Scale, Scale)};
}

Placement Placement::ToInner(const Placement& outer) const
{
	// An axis that this placement scales to 0 gets 0 in both position and scale.
	return {ToInner(outer.Position), Rotation.Inverse() * outer.Rotation, Shrink(outer.Scale, Scale)};
}

} // namespace rooftop
