/*
 * Projects vectors, turns angles into points and reads values from a range.
 */
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

Vector2 Vector2Utility::ProjectTo(Vector2 vector, Vector2 normal)
{
	float squaredLength = normal.SquaredLength();
	// A normal of length 0 has no direction and would divide by 0.
	return squaredLength == 0 ? Vector2::Zero : normal * Dot(vector, normal) / squaredLength;
}

Vector2 Vector2Utility::Vector2FromAngle(float angle)
{
	float radians = angle * RadiansPerDegree;
	return {Cos(radians), Sin(radians)};
}

Vector2 Vector2Utility::GetPointOnRect(const Rect& rect, float angle)
{
	float around = std::fmod(angle, 360.0f);
	// The remainder keeps the sign of the angle, so -90 becomes 270 here.
	if (around < 0)
		around += 360;
	float half = around >= 180 ? around - 180 : around;
	float inQuarter = std::fmod(around, 90.0f);
	// In the second and fourth quarters the angle from the vertical shrinks as the angle grows:
	// 120 leaves 30 in its quarter and gives 60, so x is 1 and y is tan 30, about 0.58.
	float fromVertical = half >= 90 && half < 180 ? 90 - inQuarter : inQuarter;

	float x = fromVertical > 45 ? 1 : Tan(fromVertical * RadiansPerDegree);
	float y = fromVertical > 45 ? Tan((90 - fromVertical) * RadiansPerDegree) : 1;
	bool isRight = around < 180;
	bool isLower = around >= 90 && around < 270;
	return {rect.width / 2 * (isRight ? x : -x), rect.height / 2 * (isLower ? -y : y)};
}

float Vector2Utility::MathLerp(Vector2 value, float lerp, const Curve* evaluator)
{
	return Lerp(value.x, value.y, evaluator ? evaluator->Evaluate(lerp) : lerp);
}

} // namespace rooftop
