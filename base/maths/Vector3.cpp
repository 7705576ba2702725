/*
 * Holds the longer vector operations: angles, limited steps, projection and the damped follower.
 * Follow keeps no state; the caller passes each returned Follower into the next call.
 */
#include "base/maths/Vector3.h"

#include "base/records/Describe.h"
#include "base/text/Format.h"

namespace rooftop {

DESCRIBE(Vector3, x, y, z)

Vector3 Vector3::Normalized() const
{
	float length = Length();
	return length > ZeroLength ? *this / length : Zero;
}

std::string Vector3::ToString() const { return Format("({0:0.00}, {1:0.00}, {2:0.00})", x, y, z); }

float Angle(const Vector3& from, const Vector3& to)
{
	return AngleOf(Dot(from, to), from.SquaredLength() * to.SquaredLength());
}

float SignedAngle(const Vector3& from, const Vector3& to, const Vector3& axis)
{
	float angle = Angle(from, to);
	// The cross product shows the side of the turn: from z to x about y is +90, back again -90.
	return Dot(axis, Cross(from, to)) < 0 ? -angle : angle;
}

Vector3 MoveTowards(const Vector3& from, const Vector3& target, float step)
{
	Vector3 way = target - from;
	float distance = way.Length();
	// The check for 0 matters with a negative step, where the first comparison fails and the
	// division would have no direction.
	return distance <= step || distance == 0 ? target : from + way / distance * step;
}

Vector3 Project(const Vector3& vector, const Vector3& axis)
{
	float squaredLength = axis.SquaredLength();
	// Dividing by the squared length lets the axis have any length but 0.
	return squaredLength == 0 ? Vector3::Zero : axis * Dot(vector, axis) / squaredLength;
}

Vector3 ClampLength(const Vector3& vector, float maxLength)
{
	float squaredLength = vector.SquaredLength();
	return squaredLength > maxLength * maxLength ? vector / std::sqrt(squaredLength) * maxLength : vector;
}

Follower Follow(const Follower& follower, const Vector3& target, float smoothTime, float seconds)
{
	if (seconds <= 0)
		return follower;
	// A critically damped spring, with the exponential as a series that costs no more than a few products.
	float stiffness = 2 / std::max(smoothTime, 0.0001f);
	float x = stiffness * seconds;
	float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
	Vector3 lead = follower.Position - target;
	Vector3 pull = (follower.Velocity + lead * stiffness) * seconds;
	Follower next = {target + (lead + pull) * decay, (follower.Velocity - pull * stiffness) * decay};
	// Past the target, the offset from it points the way the follower was heading. From 0 towards
	// 10, reaching 11 gives 10 * 1 > 0, so it stops at 10 with no velocity left to swing on.
	bool isPastTarget = Dot(-lead, next.Position - target) > 0;
	return isPastTarget ? Follower{target, Vector3::Zero} : next;
}

} // namespace rooftop
