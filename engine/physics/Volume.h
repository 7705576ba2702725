#pragma once

#include "base/maths/Bounds.h"
#include "base/maths/Quaternion.h"
#include "engine/physics/Vector3d.h"

#include <array>
#include <span>

namespace rooftop {

// What a collider fills, or what a query asks about: all points that are not farther than `Radius` from a
// core. The core is a point, a line or a box, told by its centre and its edges at right angles, or the hull
// of some points.
struct Volume
{
	struct Edge
	{
		Vector3d Direction; // of length 1
		double HalfLength = 0;
	};

	Vector3d Center;
	double Radius = 0;
	int EdgeCount = 0;
	std::array<Edge, 3> Edges;
	std::span<const Vector3d> Points; // in the world; there are no edges then

	// A capsule is told by the ends of its line, or by its whole height.
	static Volume Sphere(const Vector3d& center, double radius);
	static Volume Capsule(const Vector3d& from, const Vector3d& to, double radius);
	static Volume Upright(const Vector3d& center, const Vector3d& up, double height, double radius);
	static Volume Box(const Vector3d& center, const Vector3& size, const Quaternion& rotation);
	static Volume Hull(std::span<const Vector3d> points);

	// A volume without any size.
	bool IsPoint() const { return Radius == 0 && EdgeCount == 0 && Points.empty(); }

	// The core's farthest point in a direction of any length.
	Vector3d Farthest(const Vector3d& direction) const;

	// Whether the two are the same, except perhaps for their places.
	bool HasSizeOf(const Volume& other) const;

	rooftop::Bounds Bounds() const;
};

} // namespace rooftop
