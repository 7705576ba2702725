/*
 * Computes points and normals of an ellipse, and a value's place on a scale of two unequal halves.
 */
#include "studio/maths/MathUtilities.h"

namespace rooftop {

Vector3 MathUtilities::GetEllipsePoint(float radiusX, float radiusY, float angle)
{
	float radians = angle * RadiansPerDegree;
	return {Sin(radians) * radiusX, Cos(radians) * radiusY, 0};
}

Vector2 MathUtilities::GetEllipseNormal(Vector2 radius, Vector2 closePointOfEllipse)
{
	// This is the gradient (x / a², y / b²) times a * b, so neither half axis may be 0.
	Vector2 normal = {closePointOfEllipse.x * radius.y / radius.x, closePointOfEllipse.y * radius.x / radius.y};
	return normal.Normalized();
}

float MathUtilities::InverseLerp(float max, float med, float min, float value)
{
	// For 0, 4 and 10, the value 7 gives 0.5 + 0.5 * 3 / 6 = 0.75. Equal bounds would divide by 0.
	if (value >= med)
		return med == max ? 0.5f : 0.5f + 0.5f * Clamp01((value - med) / (max - med));
	return min == med ? 0 : 0.5f * Clamp01((value - min) / (med - min));
}

} // namespace rooftop
