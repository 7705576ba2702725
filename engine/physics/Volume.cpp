/*
 * Makes volumes from the measures of shapes and tells how far they reach. `Upright` builds on
 * `Capsule`, and `Capsule` and `Box` build on `Sphere` by adding edges. `Farthest` speaks of the
 * core alone, while `Bounds` adds the radius.
 */
#include "engine/physics/Volume.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace rooftop {

Volume Volume::Sphere(const Vector3d& center, double radius)
{
	Volume volume;
	volume.Center = center;
	volume.Radius = radius;
	return volume;
}

Volume Volume::Capsule(const Vector3d& from, const Vector3d& to, double radius)
{
	Volume volume = Sphere((from + to) * 0.5, radius);
	const Vector3d half = (to - from) * 0.5;
	const double length = half.Length();
	// With both ends in one place there is no direction to divide out, and the volume stays a
	// sphere.
	if (length > 0)
	{
		volume.Edges[0] = {half * (1 / length), length};
		volume.EdgeCount = 1;
	}
	return volume;
}

Volume Volume::Upright(const Vector3d& center, const Vector3d& up, double height, double radius)
{
	// The height includes the round ends: height 2 and radius 0.5 leave a half line of 0.5. A
	// height of no more than two radii gives a sphere.
	const Vector3d half = up * std::max(height / 2 - radius, 0.0);
	return Capsule(center - half, center + half, radius);
}

Volume Volume::Box(const Vector3d& center, const Vector3& size, const Quaternion& rotation)
{
	Volume volume = Sphere(center, 0);
	// Again of unit length, now in double precision, or the edges of a long box are not at right angles.
	const double x = rotation.x, y = rotation.y, z = rotation.z, w = rotation.w;
	const double unit = 1 / std::sqrt(x * x + y * y + z * z + w * w);
	const Vector3d axis = Vector3d(x, y, z) * unit;
	const Vector3d directions[] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
	const float sizes[] = {size.x, size.y, size.z};
	for (int i = 0; i < 3; ++i)
	{
		// Turns v by the quaternion without a matrix: v + 2w(a × v) + 2a × (a × v).
		const Vector3d across = Cross(axis, directions[i]) * 2;
		const Vector3d turned = directions[i] + across * (w * unit) + Cross(axis, across);
		volume.Edges[i] = {turned, std::abs(sizes[i]) * 0.5};
	}
	volume.EdgeCount = 3;
	return volume;
}

Volume Volume::Hull(std::span<const Vector3d> points)
{
	Volume volume;
	// The points are only borrowed, so their owner must outlive the volume.
	volume.Points = points;
	for (const Vector3d& point : points)
		volume.Center += point * (1.0 / static_cast<double>(points.size()));
	return volume;
}

Vector3d Volume::Farthest(const Vector3d& direction) const
{
	if (Points.empty())
	{
		Vector3d farthest = Center;
		for (int i = 0; i < EdgeCount; ++i)
		{
			const auto& [edge, halfLength] = Edges[i];
			// `copysign` picks an end even for a direction at right angles to the edge.
			farthest += edge * std::copysign(halfLength, Dot(edge, direction));
		}
		return farthest;
	}
	const Vector3d* farthest = &Points[0];
	double distance = -std::numeric_limits<double>::infinity();
	for (const Vector3d& point : Points)
	{
		const double along = Dot(point, direction);
		if (along > distance)
		{
			distance = along;
			farthest = &point;
		}
	}
	return *farthest;
}

bool Volume::HasSizeOf(const Volume& other) const
{
	// Directions are left out, so a turned volume still has the same size. Of points only the
	// number counts.
	return Radius == other.Radius && EdgeCount == other.EdgeCount && Points.size() == other.Points.size()
		&& std::ranges::equal(Edges, other.Edges, {}, &Edge::HalfLength, &Edge::HalfLength);
}

Bounds Volume::Bounds() const
{
	Vector3d low = Center;
	Vector3d high = Center;
	for (const Vector3d& point : Points)
	{
		low = {std::min(low.x, point.x), std::min(low.y, point.y), std::min(low.z, point.z)};
		high = {std::max(high.x, point.x), std::max(high.y, point.y), std::max(high.z, point.z)};
	}
	for (int i = 0; i < EdgeCount; ++i)
	{
		const Vector3d half = Edges[i].Direction * Edges[i].HalfLength;
		const Vector3d reach = {std::abs(half.x), std::abs(half.y), std::abs(half.z)};
		// The edges add up: a square with halves of 1, turned by 45 degrees, reaches 0.707 + 0.707
		// = 1.414.
		low -= reach;
		high += reach;
	}
	const Vector3d around = {Radius, Radius, Radius};
	return {Vector3(low - around), Vector3(high + around)};
}

} // namespace rooftop
