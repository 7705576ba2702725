/*
 * Builds, converts and blends rotations. Most results pass through Normalized, so intermediate
 * steps may leave out common factors. Blending ends in Weigh, and Slerp and RotateTowards build on
 * Mix.
 */
#include "base/maths/Quaternion.h"

#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE(Quaternion, x, y, z, w)

namespace {

// The weights needn't sum to 1, since the result is normalised.
Quaternion Weigh(const Quaternion& from, float fromWeight, const Quaternion& to, float toWeight)
{
	return Quaternion{
		from.x * fromWeight + to.x * toWeight,
		from.y * fromWeight + to.y * toWeight,
		from.z * fromWeight + to.z * toWeight,
		from.w * fromWeight + to.w * toWeight}.Normalized();
}

// The rotation that turns the axes into these three directions, which are at right angles.
Quaternion FromAxes(const Vector3& right, const Vector3& up, const Vector3& forward)
{
	float trace = right.x + up.y + forward.z;
	Quaternion rotation;
	// Each branch computes the rotation times four times one of its components, and normalising
	// removes that factor. The branch is chosen so that this component isn't near 0: a half turn
	// about y has w = 0 and trace -1, and takes the third branch, which gives (0, 4, 0, 0).
	if (trace > 0)
		rotation = {up.z - forward.y, forward.x - right.z, right.y - up.x, 1 + trace};
	else if (right.x >= up.y && right.x >= forward.z)
		rotation = {1 + right.x - up.y - forward.z, right.y + up.x, forward.x + right.z, up.z - forward.y};
	else if (up.y >= forward.z)
		rotation = {right.y + up.x, 1 + up.y - right.x - forward.z, up.z + forward.y, forward.x - right.z};
	else
		rotation = {forward.x + right.z, up.z + forward.y, 1 + forward.z - right.x - up.y, right.y - up.x};
	return rotation.Normalized();
}

float ToPositiveDegrees(float radians)
{
	float degrees = radians * DegreesPerRadian;
	return degrees < 0 ? degrees + 360 : degrees;
}

} // namespace

Quaternion Quaternion::FromEuler(const Vector3& degrees)
{
	// The rightmost factor turns first: roll, pitch, yaw.
	return FromAxis(Vector3::Up, degrees.y) * FromAxis(Vector3::Right, degrees.x) * FromAxis(Vector3::Forward, degrees.z);
}

Quaternion Quaternion::FromAxis(const Vector3& axis, float degrees)
{
	Vector3 direction = axis.Normalized();
	if (direction == Vector3::Zero)
		return Identity;
	float half = degrees * RadiansPerDegree / 2;
	Vector3 part = direction * Sin(half);
	return {part.x, part.y, part.z, Cos(half)};
}

Quaternion Quaternion::Look(const Vector3& forward, const Vector3& up)
{
	Vector3 ahead = forward.Normalized();
	if (ahead == Vector3::Zero)
		return Identity;
	// Zero when `up` is parallel to the view; then no top can be kept and the shortest turn
	// decides.
	Vector3 right = Cross(up, ahead).Normalized();
	if (right == Vector3::Zero)
		return FromTo(Vector3::Forward, ahead);
	// The top is computed anew, because `up` may not be at right angles to the view.
	return FromAxes(right, Cross(ahead, right), ahead);
}

Quaternion Quaternion::FromTo(const Vector3& from, const Vector3& to)
{
	Vector3 start = from.Normalized();
	Vector3 end = to.Normalized();
	if (start == Vector3::Zero || end == Vector3::Zero)
		return Identity;
	// Opposite directions have no cross product to turn about, so an axis at right angles to the
	// start is picked. The x axis serves unless the start lies close to it.
	if (start == -end)
	{
		Vector3 axis = Cross(start, std::abs(start.x) < 0.9f ? Vector3::Right : Vector3::Up);
		return FromAxis(axis, 180);
	}
	Vector3 axis = Cross(start, end);
	// Sine and 1 + cosine of the angle are in the ratio of sine and cosine of its half. For 90
	// degrees, 1 and 1 normalise to 0.707 each, the half angle of 45.
	return Quaternion{axis.x, axis.y, axis.z, 1 + Dot(start, end)}.Normalized();
}

Vector3 Quaternion::ToEuler() const
{
	Quaternion unit = Normalized();
	Vector3 right = unit * Vector3::Right;
	Vector3 up = unit * Vector3::Up;
	Vector3 forward = unit * Vector3::Forward;
	float pitch = Atan2(-forward.y, std::sqrt(forward.x * forward.x + forward.z * forward.z));
	// Looking straight up or down, yaw and roll turn about the same line, so yaw takes the whole
	// turn.
	bool looksStraightUpOrDown = std::abs(forward.y) > EqualRotationDot;
	float yaw = looksStraightUpOrDown ? Atan2(-right.z, right.x) : Atan2(forward.x, forward.z);
	float roll = looksStraightUpOrDown ? 0 : Atan2(right.y, up.y);
	return {ToPositiveDegrees(pitch), ToPositiveDegrees(yaw), ToPositiveDegrees(roll)};
}

Quaternion Quaternion::Normalized() const
{
	float length = std::sqrt(Dot(*this, *this));
	return length > ZeroLength ? Quaternion{x / length, y / length, z / length, w / length} : Identity;
}

float Angle(const Quaternion& from, const Quaternion& to)
{
	// A quaternion and its negative are the same rotation, hence the absolute value. The limit
	// keeps rounding from pushing the cosine past 1.
	float dot = std::min(std::abs(Dot(from, to)), 1.0f);
	return dot > EqualRotationDot ? 0 : 2 * Acos(dot) * DegreesPerRadian;
}

Quaternion Mix(const Quaternion& from, const Quaternion& to, float part)
{
	float dot = Dot(from, to);
	// Flips the second rotation's sign where that gives the shorter way.
	float side = dot < 0 ? -1 : 1;
	// For nearly equal rotations the sines below come close to 0, so plain weights are used.
	if (dot * side > EqualRotationDot)
		return Weigh(from, 1 - part, to, part * side);
	float angle = Acos(dot * side);
	float passed = part * angle;
	// The usual division by the sine of the angle is left to the normalising in Weigh.
	return Weigh(from, Sin(angle - passed), to, Sin(passed) * side);
}

Quaternion Slerp(const Quaternion& from, const Quaternion& to, float part) { return Mix(from, to, Clamp01(part)); }

Quaternion Lerp(const Quaternion& from, const Quaternion& to, float part)
{
	float passed = Clamp01(part);
	return Weigh(from, 1 - passed, to, Dot(from, to) < 0 ? -passed : passed);
}

Quaternion RotateTowards(const Quaternion& from, const Quaternion& to, float maxDegrees)
{
	float angle = Angle(from, to);
	// With 90 degrees to go and 30 allowed, the part is 1/3.
	return angle <= maxDegrees ? to : Slerp(from, to, maxDegrees / angle);
}

} // namespace rooftop
