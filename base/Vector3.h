#pragma once

#include "base/Maths.h"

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

// Between the two, never beyond them.
inline Vector3 Lerp(const Vector3& from, const Vector3& to, float part) { return from + (to - from) * Clamp01(part); }

} // namespace rooftop
