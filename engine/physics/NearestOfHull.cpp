/*
 * Finds where two convex cores are nearest by walking over the differences of their corners. Each
 * round asks both cores for the corners farthest towards each other, adds their difference to a
 * simplex of up to four, and drops those that don't help to hold the place nearest to zero. It
 * ends when a new corner brings no gain, or when zero lies inside, which means that the cores
 * overlap.
 */
#include "engine/physics/NearestOfHull.h"

#include <algorithm>

namespace rooftop {

namespace {

// A corner of the obstacle's core seen from a corner of the mover's.
struct Corner
{
	Vector3d Apart;
	Vector3d Point;
	double Weight = 0;
};

// Up to four corners, and the place in their hull that is nearest to zero, told by their weights. Corners
// without a weight are dropped.
class Simplex
{
public:
	bool Has(const Vector3d& apart) const
	{
		// Compares exactly, since the same corners give the same difference again.
		for (int i = 0; i < _count; ++i)
			if (Dot(_corners[i].Apart - apart, _corners[i].Apart - apart) == 0)
				return true;
		return false;
	}

	void Add(const Vector3d& apart, const Vector3d& point)
	{
		// Needs a free place: the caller stops as soon as four corners remain.
		_corners[_count++] = {apart, point};
		switch (_count)
		{
			case 1: return void(_corners[0].Weight = 1);
			case 2: return Keep(NearestOnLine(0, 1));
			case 3: return Keep(NearestOnTriangle(0, 1, 2));
			default: return Keep(NearestInTetrahedron());
		}
	}

	HullDistance Nearest() const
	{
		HullDistance nearest;
		for (int i = 0; i < _count; ++i)
		{
			nearest.Apart += _corners[i].Apart * _corners[i].Weight;
			nearest.Point += _corners[i].Point * _corners[i].Weight;
		}
		return nearest;
	}

	// Whether zero lies inside the hull.
	bool IsFull() const { return _count == 4; }

private:
	using Weights = std::array<double, 4>;

	void Keep(const Weights& weights)
	{
		int kept = 0;
		for (int i = 0; i < _count; ++i)
		{
			if (weights[i] <= 0)
				continue;
			// `kept` never overtakes `i`, so no corner is overwritten before it is read.
			_corners[kept] = _corners[i];
			_corners[kept++].Weight = weights[i];
		}
		_count = kept;
	}

	Weights NearestOnLine(int a, int b) const
	{
		const Vector3d& start = _corners[a].Apart;
		const Vector3d line = _corners[b].Apart - start;
		const double squaredLength = Dot(line, line);
		// From -1 to 3 on one axis the part is 4 / 16 = 0.25, and 0.75 * -1 + 0.25 * 3 is zero. If
		// both corners coincide, the first takes all the weight.
		const double part = squaredLength > 0 ? std::clamp(-Dot(start, line) / squaredLength, 0.0, 1.0) : 0;
		Weights weights{};
		weights[a] = 1 - part;
		weights[b] = part;
		return weights;
	}

	Weights NearestOnTriangle(int a, int b, int c) const
	{
		const Vector3d& start = _corners[a].Apart;
		const Vector3d first = _corners[b].Apart - start;
		const Vector3d second = _corners[c].Apart - start;
		const Vector3d normal = Cross(first, second);
		const double squaredArea = Dot(normal, normal);
		const double ofB = Dot(Cross(second, start), normal);
		const double ofC = Dot(Cross(start, first), normal);
		// Zero is right above or below the inside only if all three weights are positive. Corners
		// on one line have no area and leave it to the edges.
		if (squaredArea > 0 && ofB > 0 && ofC > 0 && ofB + ofC < squaredArea)
		{
			Weights weights{};
			weights[b] = ofB / squaredArea;
			weights[c] = ofC / squaredArea;
			weights[a] = 1 - weights[b] - weights[c];
			return weights;
		}
		return Nearer(NearestOnLine(a, b), Nearer(NearestOnLine(b, c), NearestOnLine(a, c)));
	}

	Weights NearestInTetrahedron() const
	{
		constexpr int Faces[4][4] = {{0, 1, 2, 3}, {0, 1, 3, 2}, {0, 2, 3, 1}, {1, 2, 3, 0}};
		Weights nearest{};
		bool isInside = true;
		for (const auto& [a, b, c, opposite] : Faces)
		{
			const Vector3d& corner = _corners[a].Apart;
			const Vector3d normal = Cross(_corners[b].Apart - corner, _corners[c].Apart - corner);
			const double inner = Dot(_corners[opposite].Apart - corner, normal);
			// Both products have opposite signs if zero and the fourth corner are on the same side
			// of the face. A flat tetrahedron has no inner side, so all its faces are tried.
			if (Dot(corner, normal) * inner < 0 && inner != 0)
				continue; // zero lies on the inner side
			const Weights onFace = NearestOnTriangle(a, b, c);
			nearest = isInside ? onFace : Nearer(nearest, onFace);
			isInside = false;
		}
		// Four equal weights only make Keep retain all corners, which IsFull reads as overlap. A
		// face gives weight to three at most.
		return isInside ? Weights{0.25, 0.25, 0.25, 0.25} : nearest;
	}

	Weights Nearer(const Weights& left, const Weights& right) const
	{
		return SquaredDistance(left) <= SquaredDistance(right) ? left : right;
	}

	double SquaredDistance(const Weights& weights) const
	{
		Vector3d place;
		for (int i = 0; i < _count; ++i)
			place += _corners[i].Apart * weights[i];
		return Dot(place, place);
	}

	std::array<Corner, 4> _corners;
	int _count = 0;
};

} // namespace

// The method of Gilbert, Johnson and Keerthi: of the hull of all differences between the two cores it looks
// only at corners that lie nearer and nearer to zero.
HullDistance NearestOfHull(const Volume& mover, const Vector3d& way, const Volume& obstacle)
{
	Simplex simplex;
	const Vector3d toMover = mover.Center + way - obstacle.Center;
	HullDistance nearest;
	nearest.Point = obstacle.Farthest(toMover);
	nearest.Apart = mover.Farthest(-toMover) + way - nearest.Point;
	simplex.Add(nearest.Apart, nearest.Point);
	double squaredDistance = Dot(nearest.Apart, nearest.Apart);
	for (int step = 0; step < 64; ++step)
	{
		const Vector3d point = obstacle.Farthest(nearest.Apart);
		const Vector3d apart = mover.Farthest(-nearest.Apart) + way - point;
		// No corner of the hull lies farther towards zero than this one, so a tiny gain means that
		// the nearest place is found. A known corner would repeat the round.
		if (squaredDistance - Dot(nearest.Apart, apart) <= 1e-12 * squaredDistance || simplex.Has(apart))
			return nearest;
		simplex.Add(apart, point);
		if (simplex.IsFull())
			return {};
		const HullDistance nearer = simplex.Nearest();
		const double squared = Dot(nearer.Apart, nearer.Apart);
		// Rounding can stop the progress; then the former answer is the better one.
		if (squared >= squaredDistance)
			return nearest;
		nearest = nearer;
		squaredDistance = squared;
		// A distance below 1e-12 counts as overlap, the same limit that Gap uses.
		if (squared < 1e-24)
			return {};
	}
	return nearest;
}

} // namespace rooftop
