#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

// A rotation: `rotation * vector` turns the vector, `first * second` turns by `second` and then by `first`. Documents
// hold {"x", "y", "z", "w"}. Four zeros, as records hold where nobody wrote a rotation, turn nothing.
struct Quaternion
{
	float x = 0;
	float y = 0;
	float z = 0;
	float w = 0;

	static const Quaternion Identity;

	// Degrees: a roll about z, then a pitch about x, then a yaw about y.
	static Quaternion FromEuler(const Vector3& degrees);

	static Quaternion FromAxis(const Vector3& axis, float degrees);

	// Turns forward to `forward`, with the top towards `up`. The zero vector gives no rotation.
	static Quaternion Look(const Vector3& forward, const Vector3& up = Vector3::Up);

	// The shortest turn of one direction onto another.
	static Quaternion FromTo(const Vector3& from, const Vector3& to);

	// The angles for `FromEuler`, each from 0 up to 360.
	Vector3 ToEuler() const;

	// Of unit length; four zeros give no rotation.
	Quaternion Normalized() const;

	constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }
};

inline constexpr Quaternion Quaternion::Identity = {0, 0, 0, 1};

constexpr float Dot(const Quaternion& left, const Quaternion& right)
{
	return left.x * right.x + left.y * right.y + left.z * right.z + left.w * right.w;
}

// Nearly the same rotation counts as the same.
inline bool operator==(const Quaternion& left, const Quaternion& right)
{
	return std::abs(Dot(left, right)) > EqualRotationDot;
}

constexpr Quaternion operator*(const Quaternion& first, const Quaternion& second)
{
	return {
		first.w * second.x + first.x * second.w + first.y * second.z - first.z * second.y,
		first.w * second.y + first.y * second.w + first.z * second.x - first.x * second.z,
		first.w * second.z + first.z * second.w + first.x * second.y - first.y * second.x,
		first.w * second.w - first.x * second.x - first.y * second.y - first.z * second.z};
}

constexpr Vector3 operator*(const Quaternion& rotation, const Vector3& vector)
{
	const Vector3 axis = {rotation.x, rotation.y, rotation.z};
	const Vector3 across = Cross(axis, vector) * 2;
	return vector + across * rotation.w + Cross(axis, across);
}

// Degrees between two rotations, 0 to 180.
float Angle(const Quaternion& from, const Quaternion& to);

// The shorter way from one rotation to another, at an even pace. `Mix` goes on beyond the two, `Slerp` never does.
Quaternion Mix(const Quaternion& from, const Quaternion& to, float part);
Quaternion Slerp(const Quaternion& from, const Quaternion& to, float part);

// Nearly the same as `Slerp`, and quicker to compute.
Quaternion Lerp(const Quaternion& from, const Quaternion& to, float part);

// The rotation after a turn by at most that many degrees; exactly `to` when it is within reach.
Quaternion RotateTowards(const Quaternion& from, const Quaternion& to, float maxDegrees);

} // namespace rooftop
