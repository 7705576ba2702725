#pragma once

#include "base/maths/Saturate.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

// The exact rules of space: content and tests rely on these very numbers.
inline constexpr float ZeroLength = 1e-5f;                    // normalising this length or less gives the zero vector
inline constexpr float EqualSquaredDistance = 9.9999994e-11f; // vectors nearer than this are equal
inline constexpr float ZeroAngleLengths = 1e-15f;             // the angle is 0 when the lengths' product is below this
inline constexpr float EqualRotationDot = 0.999999f;          // rotations with a dot product above this are equal

inline constexpr float Pi = 3.14159274f;
inline constexpr float RadiansPerDegree = 0.0174532925f;
inline constexpr float DegreesPerRadian = 57.29578f;

inline float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }

// On the straight way from one value to another: 0 is the first, 1 the second, and it goes on beyond both. `Lerp` does
// the same for every kind of value but never leaves the two.
inline float Mix(float from, float to, float part) { return from + (to - from) * part; }
inline float Lerp(float from, float to, float part) { return Mix(from, to, Clamp01(part)); }

// Moves the value by at most `step` towards the target; answers exactly the target when it is within reach.
inline float MoveTowards(float value, float target, float step)
{
	float way = target - value;
	if (std::abs(way) <= step)
		return target;
	return way >= 0 ? value + step : value - step;
}

// The nearest whole number; a half goes to the even neighbour. `SaturatedCast` cuts towards zero instead.
inline int RoundToInt(double number) { return SaturatedCast<int>(std::nearbyint(number)); }

// Functions of angles in radians, and powers of e, with the same bits in every build: computed in double precision and
// rounded once, since the compiler's own results for constants differ from the library's in the last bit of a float.
inline float Sin(float radians) { return static_cast<float>(std::sin(static_cast<double>(radians))); }
inline float Cos(float radians) { return static_cast<float>(std::cos(static_cast<double>(radians))); }
inline float Tan(float radians) { return static_cast<float>(std::tan(static_cast<double>(radians))); }
inline float Exp(float power) { return static_cast<float>(std::exp(static_cast<double>(power))); }
inline float Acos(float cosine) { return static_cast<float>(std::acos(static_cast<double>(cosine))); }
inline float Atan2(float y, float x)
{
	return static_cast<float>(std::atan2(static_cast<double>(y), static_cast<double>(x)));
}

// Degrees between two vectors, from their dot product and the product of their squared lengths.
inline float AngleOf(float dot, float squaredLengths)
{
	float lengths = std::sqrt(squaredLengths);
	return lengths < ZeroAngleLengths ? 0 : Acos(std::clamp(dot / lengths, -1.0f, 1.0f)) * DegreesPerRadian;
}

} // namespace rooftop
