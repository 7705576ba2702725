#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Rect.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

namespace rooftop {

// Vectors of the ground hold x and z of space. A range is a vector too; either of its values may be the larger one.
class Vector2Utility
{
public:
	static float Min(Vector2 vector) { return std::min(vector.x, vector.y); }
	static float Max(Vector2 vector) { return std::max(vector.x, vector.y); }

	static Vector3 ToVector3(Vector2 vector) { return {vector.x, 0, vector.y}; }
	static Vector2 ToHorizontalVector2(const Vector3& vector) { return {vector.x, vector.z}; }
	static Vector3 SetYAxis(const Vector3& vector, float y) { return {vector.x, y, vector.z}; }

	static bool IsZero(Vector2 value) { return value == Vector2::Zero; }
	static bool IsZero(const Vector3& value) { return value == Vector3::Zero; }

	// The part of the vector along the normal, which may have any length.
	static Vector2 ProjectTo(Vector2 vector, Vector2 normal);

	// A unit vector; 0 degrees is the x axis, 90 the y axis.
	static Vector2 Vector2FromAngle(float angle);

	// Where a ray from the middle of the rectangle meets its border, seen from that middle. Angle 0 points up, and it
	// grows clockwise; 45 is always a corner.
	static Vector2 GetPointOnRect(const Rect& rect, float angle);

	// Both ends belong to a range.
	static bool IsBetween(Vector2 range, float value) { return Min(range) <= value && value <= Max(range); }
	static bool IsBetween(float value, Vector2 range) { return IsBetween(range, value); }
	static float MedianPosition(Vector2 range) { return (range.x + range.y) / 2; }

	// From x to y of the range; a curve, if given, tells how much of the way is done.
	static float MathLerp(Vector2 value, float lerp, const Curve* evaluator = nullptr);
};

} // namespace rooftop
