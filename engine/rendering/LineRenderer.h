#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/rendering/Renderer.h"

namespace rooftop {

// A line through points of the world.
class LineRenderer : public Renderer
{
public:
	std::vector<Vector3> Points;
	Curve WidthCurve = {CurveKey{0, 1}, CurveKey{1, 1}}; // from its start (0) to its end (1)
	float WidthMultiplier = 1;
	Color StartColor = {1, 1, 1, 1};
	Color EndColor = {1, 1, 1, 1};

	float StartWidth() const { return WidthCurve.Evaluate(0) * WidthMultiplier; }
	void SetStartWidth(float width);

	DESCRIBED(LineRenderer)
};

} // namespace rooftop
