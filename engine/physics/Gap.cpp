#include "engine/physics/Gap.h"

#include "engine/physics/NearestOfHull.h"

#include <cmath>
#include <limits>

namespace rooftop {

namespace {

constexpr double Parallel = 1 - 1e-12;
constexpr double AtRightAngles = 1e-7;
constexpr double Touching = 1e-6; // metres

} // namespace

Gap::Gap(const Volume& mover, const Volume& obstacle)
	: _mover(mover), _obstacle(obstacle), _radius(mover.Radius + obstacle.Radius),
	  _start(mover.Center - obstacle.Center), _isUpright(Merge())
{
}

// Two volumes touch where a point touches the sum of both. That is a box again if all their edges are
// parallel or at right angles.
bool Gap::Merge()
{
	if (!_mover.Points.empty() || !_obstacle.Points.empty())
		return false;
	for (int i = 0; i < _obstacle.EdgeCount; ++i)
	{
		const auto& [direction, halfLength] = _obstacle.Edges[i];
		_edges[_edgeCount++] = {direction, halfLength, halfLength};
	}
	for (int i = 0; i < _mover.EdgeCount; ++i)
	{
		const auto& [direction, halfLength] = _mover.Edges[i];
		bool isMerged = false;
		for (int j = 0; j < _edgeCount; ++j)
		{
			const double along = std::abs(Dot(direction, _edges[j].Direction));
			if (along > Parallel)
			{
				_edges[j].HalfLength += halfLength;
				isMerged = true;
			}
			else if (along > AtRightAngles)
				return false;
		}
		if (!isMerged)
			_edges[_edgeCount++] = {direction, halfLength, 0};
	}
	return true;
}

Gap::Measure Gap::After(const Vector3d& way) const
{
	return _isUpright ? MeasureEdges(way) : MeasureHulls(way);
}

Gap::Measure Gap::MeasureEdges(const Vector3d& way) const
{
	const Vector3d place = _start + way;
	Vector3d apart = place;
	Vector3d point = _obstacle.Center;
	for (int i = 0; i < _edgeCount; ++i)
	{
		const Edge& edge = _edges[i];
		const double along = Dot(place, edge.Direction);
		apart -= edge.Direction * std::clamp(along, -edge.HalfLength, edge.HalfLength);

		// The point lies in the middle of where both edges lie side by side.
		const double ofMover = edge.HalfLength - edge.OfObstacle;
		const double low = std::clamp(along - ofMover, -edge.OfObstacle, edge.OfObstacle);
		const double high = std::clamp(along + ofMover, -edge.OfObstacle, edge.OfObstacle);
		point += edge.Direction * ((low + high) / 2);
	}
	const double distance = apart.Length();
	if (distance < Touching * Touching)
		return WayOut(way, point);
	const Vector3d normal = apart * (1 / distance);
	return {distance - _radius, normal, point + normal * _obstacle.Radius};
}

Gap::Measure Gap::MeasureHulls(const Vector3d& way) const
{
	const auto [apart, point] = NearestOfHull(_mover, way, _obstacle);
	const double distance = apart.Length();
	if (distance < Touching * Touching)
		return WayOut(way, point);
	const Vector3d normal = apart * (1 / distance);
	return {distance - _radius, normal, point + normal * _obstacle.Radius};
}

// The cores overlap, also in a point `shared`. Out of boxes this is the shortest way, out of others the shortest
// along an edge or an axis.
Gap::Measure Gap::WayOut(const Vector3d& way, const Vector3d& shared) const
{
	Measure best;
	best.Distance = -std::numeric_limits<double>::infinity();
	auto tryDirection = [&](const Vector3d& direction) {
		for (const Vector3d& out : {direction, -direction})
		{
			const Vector3d point = _obstacle.Farthest(out);
			const double distance = Dot(_mover.Farthest(-out) + way - point, out);
			if (distance > best.Distance)
			{
				const Vector3d onSide = _obstacle.Points.empty() ? shared + out * Dot(point - shared, out) : point;
				best = {distance, out, onSide + out * _obstacle.Radius};
			}
		}
	};
	for (const Volume* volume : {&_obstacle, &_mover})
		for (int i = 0; i < volume->EdgeCount; ++i)
			tryDirection(volume->Edges[i].Direction);
	if (_obstacle.EdgeCount < 3)
		for (const Vector3d& axis : {Vector3d(0, 1, 0), Vector3d(1, 0, 0), Vector3d(0, 0, 1)})
			tryDirection(axis);
	best.Distance -= _radius;
	return best;
}

std::optional<Gap::Measure> Gap::FindTouch(const Vector3d& direction, double length) const
{
	if (_isUpright && _edgeCount == 3 && _radius == 0)
		return FindEntry(direction, length);

	// The distance is a convex function of the way, so going on as if it sank at an even pace never goes too
	// far.
	double gone = 0;
	for (int step = 0; step < 64; ++step)
	{
		Measure measure = After(direction * gone);
		if (step == 0 && measure.Distance < 0)
			return measure;
		const double approach = -Dot(direction, measure.Normal);
		if (approach < 1e-12)
			return std::nullopt;
		const double left = measure.Distance / approach;
		if (gone + left > length)
			return std::nullopt;
		if (measure.Distance < Touching)
		{
			measure.Distance = std::max(gone + left, 0.0);
			return measure;
		}
		gone += left - Touching / 2 / approach; // where the way out is still clear
	}
	return std::nullopt; // brushes past
}

// Finds the touch of a point and a box at once, without going step by step.
std::optional<Gap::Measure> Gap::FindEntry(const Vector3d& direction, double length) const
{
	double entry = -std::numeric_limits<double>::infinity();
	double exit = length;
	Measure measure;
	for (int i = 0; i < 3; ++i)
	{
		const auto& [edge, halfLength, ofObstacle] = _edges[i];
		const double speed = Dot(direction, edge);
		const double place = Dot(_start, edge);
		if (std::abs(speed) < 1e-15)
		{
			if (std::abs(place) > halfLength)
				return std::nullopt;
			continue;
		}
		const double side = speed < 0 ? 1 : -1;
		const double first = (side * halfLength - place) / speed;
		if (first > entry)
		{
			entry = first;
			measure.Normal = edge * side;
		}
		exit = std::min(exit, (-side * halfLength - place) / speed);
	}
	if (exit < std::max(entry, 0.0))
		return std::nullopt;
	if (entry < 0)
		return After({});
	measure.Distance = entry;
	measure.Point = _mover.Center + direction * entry;
	return measure;
}

} // namespace rooftop
