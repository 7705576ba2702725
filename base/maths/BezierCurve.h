#pragma once

#include "base/maths/Vector3.h"

#include <array>

namespace rooftop {

// A bend from one point to another. It leaves the start towards one pull and reaches the end from the other.
struct BezierCurve
{
	Vector3 Start;
	Vector3 StartPull;
	Vector3 EndPull;
	Vector3 End;

	// The point at a part of the curve: 0 is the start, 1 the end, and it goes on beyond both.
	Vector3 At(float part) const;

	// The direction there, of length 1; zero if all points are one.
	Vector3 DirectionAt(float part) const;

	// The length of so many straight pieces along the curve, which is a little less than the curve's own.
	float Length(int pieces) const;
};

// A curve for whoever follows it: its points are found by the way gone, in metres, and not by the part of the curve.
class BezierWay
{
public:
	explicit BezierWay(const BezierCurve& curve);

	float Length() const { return _reached.back(); }

	// The way ends where the curve ends.
	Vector3 At(float distance) const { return _curve.At(PartAt(distance)); }
	Vector3 DirectionAt(float distance) const { return _curve.DirectionAt(PartAt(distance)); }

private:
	static constexpr int Pieces = 32;

	float PartAt(float distance) const;

	BezierCurve _curve;
	std::array<float, Pieces + 1> _reached; // the way up to the beginning of each piece, and to the end
};

} // namespace rooftop
