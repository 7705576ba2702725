/*
 * Computes points, directions and lengths on cubic Bézier curves. A BezierWay measures its curve
 * once, on construction, into a table of distances; PartAt later searches that table to turn
 * metres into a part of the curve.
 */
#include "base/maths/BezierCurve.h"

namespace rooftop {

Vector3 BezierCurve::At(float part) const
{
	// The four weights sum to 1: halfway they are 1/8, 3/8, 3/8 and 1/8.
	const float left = 1 - part;
	return Start * (left * left * left) + StartPull * (3 * left * left * part)
		+ EndPull * (3 * left * part * part) + End * (part * part * part);
}

Vector3 BezierCurve::DirectionAt(float part) const
{
	const float left = 1 - part;
	// The derivative without its factor 3, which doesn't change the direction.
	const Vector3 speed = (StartPull - Start) * (left * left) + (EndPull - StartPull) * (2 * left * part)
		+ (End - EndPull) * (part * part);
	if (speed.Length() > ZeroLength)
		return speed.Normalized();
	// Where the start or the end is its own pull, the curve stands still for a moment.
	constexpr float Near = 0.01f;
	return (At(std::min(part + Near, 1.0f)) - At(std::max(part - Near, 0.0f))).Normalized();
}

float BezierCurve::Length(int pieces) const
{
	float length = 0;
	Vector3 before = At(0);
	for (int i = 1; i <= pieces; ++i)
	{
		const Vector3 point = At(static_cast<float>(i) / static_cast<float>(pieces));
		length += Distance(before, point);
		before = point;
	}
	return length;
}

BezierWay::BezierWay(const BezierCurve& curve) : _curve(curve)
{
	_reached[0] = 0;
	Vector3 before = curve.At(0);
	for (int i = 1; i <= Pieces; ++i)
	{
		const Vector3 point = curve.At(static_cast<float>(i) / Pieces);
		_reached[i] = _reached[i - 1] + Distance(before, point);
		before = point;
	}
}

float BezierWay::PartAt(float distance) const
{
	if (!(distance > 0))
		return 0;
	// The first entry beyond the distance, so the piece before it has a length above 0 and the
	// division below is sound.
	const auto next = std::upper_bound(_reached.begin(), _reached.end(), distance);
	if (next == _reached.end())
		return 1;
	const float piece = static_cast<float>(next - _reached.begin() - 1);
	return (piece + (distance - next[-1]) / (next[0] - next[-1])) / Pieces;
}

} // namespace rooftop
