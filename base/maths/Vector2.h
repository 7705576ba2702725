#pragma once

#include "base/maths/Maths.h"

namespace rooftop {

// A point, direction or size on a plane, or a range. Documents hold {"x", "y"}, so the members are named like that.
struct Vector2
{
	float x = 0;
	float y = 0;

	static const Vector2 Zero;
	static const Vector2 One;
	static const Vector2 Right;
	static const Vector2 Up;

	constexpr float SquaredLength() const { return x * x + y * y; }
	float Length() const { return std::sqrt(SquaredLength()); }

	// Length 1 in the same direction; the zero vector when there is no direction.
	Vector2 Normalized() const;

	constexpr Vector2& operator+=(Vector2 other) { return *this = {x + other.x, y + other.y}; }
	constexpr Vector2& operator-=(Vector2 other) { return *this = {x - other.x, y - other.y}; }
	constexpr Vector2& operator*=(float factor) { return *this = {x * factor, y * factor}; }
	constexpr Vector2& operator/=(float divisor) { return *this = {x / divisor, y / divisor}; }
};

inline constexpr Vector2 Vector2::Zero = {0, 0};
inline constexpr Vector2 Vector2::One = {1, 1};
inline constexpr Vector2 Vector2::Right = {1, 0};
inline constexpr Vector2 Vector2::Up = {0, 1};

constexpr Vector2 operator+(Vector2 left, Vector2 right) { return left += right; }
constexpr Vector2 operator-(Vector2 left, Vector2 right) { return left -= right; }
constexpr Vector2 operator-(Vector2 vector) { return {-vector.x, -vector.y}; }
constexpr Vector2 operator*(Vector2 vector, float factor) { return vector *= factor; }
constexpr Vector2 operator*(float factor, Vector2 vector) { return vector *= factor; }
constexpr Vector2 operator/(Vector2 vector, float divisor) { return vector /= divisor; }

// Nearly the same place counts as the same.
constexpr bool operator==(Vector2 left, Vector2 right) { return (left - right).SquaredLength() < EqualSquaredDistance; }

constexpr float Dot(Vector2 left, Vector2 right) { return left.x * right.x + left.y * right.y; }
inline float Distance(Vector2 from, Vector2 to) { return (to - from).Length(); }

// Degrees between two directions, 0 to 180; 0 when one of them has no length.
float Angle(Vector2 from, Vector2 to);

inline Vector2 Mix(Vector2 from, Vector2 to, float part) { return from + (to - from) * part; }
inline Vector2 Lerp(Vector2 from, Vector2 to, float part) { return Mix(from, to, Clamp01(part)); }

} // namespace rooftop
