#pragma once

#include "base/maths/Saturate.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

namespace rooftop {

class MathUtilities
{
public:
	static float Sqr(float value) { return value * value; }
	static int Sqr(int value) { return SaturatedMultiply(value, value); }

	// Values between the two, which change slowly at the end, at the beginning, or at both.
	static float Sinerp(float start, float end, float value) { return Lerp(start, end, Sin(value * Pi / 2)); }
	static float Coserp(float start, float end, float value) { return Lerp(start, end, 1 - Cos(value * Pi / 2)); }
	static float CoSinLerp(float start, float end, float value) { return Lerp(start, end, value * value * (3 - 2 * value)); }

	// Angle 0 is the top, and it grows clockwise.
	static Vector3 GetEllipsePoint(float radiusX, float radiusY, float angle);

	// Outwards from the ellipse with these half axes, at one of its points.
	static Vector2 GetEllipseNormal(Vector2 radius, Vector2 closePointOfEllipse);

	// Where the value lies between the three: 0 at `min`, 0.5 at `med`, 1 at `max`, and never beyond.
	static float InverseLerp(float max, float med, float min, float value);
};

} // namespace rooftop
