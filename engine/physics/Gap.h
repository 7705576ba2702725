#pragma once

#include "engine/physics/Volume.h"

#include <optional>

namespace rooftop {

// How far a mover is from an obstacle, for every place that it may move to. Most pairs in a city are upright:
// for them it is the distance between a point and a box. All others are found step by step.
class Gap
{
public:
	struct Measure
	{
		double Distance = 0; // between the surfaces; negative where they overlap
		Vector3d Normal;     // from the obstacle to the mover: the shortest way out
		Vector3d Point;      // on the obstacle's surface
	};

	// Both must outlive this.
	Gap(const Volume& mover, const Volume& obstacle);

	// The gap once the mover has gone this way.
	Measure After(const Vector3d& way) const;

	// Where they touch first if the mover goes in a direction of length 1; none if they don't. `Distance` is
	// the length of its way, or negative where they overlap from the start.
	std::optional<Measure> FindTouch(const Vector3d& direction, double length) const;

private:
	struct Edge
	{
		Vector3d Direction;
		double HalfLength; // of both together
		double OfObstacle;
	};

	bool Merge();
	std::optional<Measure> FindEntry(const Vector3d& direction, double length) const;
	Measure MeasureEdges(const Vector3d& way) const;
	Measure MeasureHulls(const Vector3d& way) const;
	Measure WayOut(const Vector3d& way, const Vector3d& shared) const;

	const Volume& _mover;
	const Volume& _obstacle;
	double _radius;
	Vector3d _start; // from the obstacle's centre to the mover's
	int _edgeCount = 0;
	std::array<Edge, 3> _edges;
	bool _isUpright;
};

} // namespace rooftop
