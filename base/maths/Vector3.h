#pragma once

#include "base/maths/Maths.h"

#include <string>

namespace rooftop {

// A point, direction or size in space: x right, y up, z forward. Documents hold {"x", "y", "z"}, so the members are
// named like that.
struct Vector3
{
	float x = 0;
	float y = 0;
	float z = 0;

	static const Vector3 Zero;
	static const Vector3 One;
	static const Vector3 Right;
	static const Vector3 Up;
	static const Vector3 Forward;

	constexpr float SquaredLength() const { return x * x + y * y + z * z; }
	float Length() const { return std::sqrt(SquaredLength()); }

	// Length 1 in the same direction; the zero vector when there is no direction.
	Vector3 Normalized() const;

	// "(1.00, -2.50, 0.00)", for people.
	std::string ToString() const;

	constexpr Vector3& operator+=(const Vector3& other) { return *this = {x + other.x, y + other.y, z + other.z}; }
	constexpr Vector3& operator-=(const Vector3& other) { return *this = {x - other.x, y - other.y, z - other.z}; }
	constexpr Vector3& operator*=(float factor) { return *this = {x * factor, y * factor, z * factor}; }
	constexpr Vector3& operator/=(float divisor) { return *this = {x / divisor, y / divisor, z / divisor}; }
};

inline constexpr Vector3 Vector3::Zero = {0, 0, 0};
inline constexpr Vector3 Vector3::One = {1, 1, 1};
inline constexpr Vector3 Vector3::Right = {1, 0, 0};
inline constexpr Vector3 Vector3::Up = {0, 1, 0};
inline constexpr Vector3 Vector3::Forward = {0, 0, 1};

constexpr Vector3 operator+(Vector3 left, const Vector3& right) { return left += right; }
constexpr Vector3 operator-(Vector3 left, const Vector3& right) { return left -= right; }
constexpr Vector3 operator-(const Vector3& vector) { return {-vector.x, -vector.y, -vector.z}; }
constexpr Vector3 operator*(Vector3 vector, float factor) { return vector *= factor; }
constexpr Vector3 operator*(float factor, Vector3 vector) { return vector *= factor; }
constexpr Vector3 operator/(Vector3 vector, float divisor) { return vector /= divisor; }

// Nearly the same place counts as the same.
constexpr bool operator==(const Vector3& left, const Vector3& right)
{
	return (left - right).SquaredLength() < EqualSquaredDistance;
}

constexpr float Dot(const Vector3& left, const Vector3& right)
{
	return left.x * right.x + left.y * right.y + left.z * right.z;
}

constexpr Vector3 Cross(const Vector3& left, const Vector3& right)
{
	return {left.y * right.z - left.z * right.y, left.z * right.x - left.x * right.z, left.x * right.y - left.y * right.x};
}

inline float Distance(const Vector3& from, const Vector3& to) { return (to - from).Length(); }

// Degrees between two directions, 0 to 180; 0 when one of them has no length.
float Angle(const Vector3& from, const Vector3& to);

// The same angle, but negative for a turn that runs against the clock when seen from the tip of the axis.
float SignedAngle(const Vector3& from, const Vector3& to, const Vector3& axis);

inline Vector3 Mix(const Vector3& from, const Vector3& to, float part) { return from + (to - from) * part; }
inline Vector3 Lerp(const Vector3& from, const Vector3& to, float part) { return Mix(from, to, Clamp01(part)); }

// Moves the place by at most `step` towards the target; answers exactly the target when it is within reach.
Vector3 MoveTowards(const Vector3& from, const Vector3& target, float step);

// The part of the vector along the axis, which may have any length; zero when it has none.
Vector3 Project(const Vector3& vector, const Vector3& axis);

// What remains of the vector without its part along the plane's normal.
inline Vector3 ProjectOnPlane(const Vector3& vector, const Vector3& normal) { return vector - Project(vector, normal); }

// The vector bounced off a plane. The normal has length 1.
inline Vector3 Reflect(const Vector3& vector, const Vector3& normal) { return vector - normal * (2 * Dot(vector, normal)); }

// The vector, shortened to that length when it is longer.
Vector3 ClampLength(const Vector3& vector, float maxLength);

// Something that follows a target smoothly and never swings past it.
struct Follower
{
	Vector3 Position;
	Vector3 Velocity;
};

// Where it is after so many seconds. It trails a moving target by about `smoothTime` seconds.
Follower Follow(const Follower& follower, const Vector3& target, float smoothTime, float seconds);

} // namespace rooftop
