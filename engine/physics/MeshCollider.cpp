/*
 * Turns a mesh into corners in the world and, unless it is convex, into triangles that are found
 * through a box tree. Fill builds both; measurements and sweeps then treat each triangle they look
 * at as a small hull and keep the nearest answer. A convex collider leaves these questions to its
 * base class.
 */
#include "engine/physics/MeshCollider.h"

#include "base/Log.h"
#include "engine/assets/ContentRule.h"
#include "engine/rendering/Mesh.h"
#include "engine/scene/SceneObject.h"

#include <limits>

namespace rooftop {

DESCRIBE_DERIVED(MeshCollider, Collider, Mesh, IsConvex)
RULE(MeshCollider, Mesh, Needed())

namespace {

constexpr Gap::Measure FarAway = {.Distance = std::numeric_limits<double>::infinity()};

Gap::Measure Nearer(const Gap::Measure& nearest, const Volume& mover, std::span<const Vector3d> triangle)
{
	const Gap::Measure gap = Gap(mover, Volume::Hull(triangle)).After({});
	return gap.Distance < nearest.Distance ? gap : nearest;
}

} // namespace

Volume MeshCollider::Fill(const Placement& world)
{
	_triangles.clear();
	// The old tree holds addresses of the triangles just cleared, so it must go too, even if no
	// mesh follows.
	if (!IsConvex)
		_tree = std::make_unique<BoxTree>();
	if (!Mesh || Mesh->Vertices.IsEmpty() || (!IsConvex && Mesh->Triangles.Count() < 3))
	{
		Log::Current().Write(LogType::Error, "A mesh collider has no mesh.", Object().Path());
		return Volume::Sphere(world.Position, 0);
	}
	_corners.clear();
	for (const Vector3& vertex : Mesh->Vertices)
		_corners.push_back(world.ToOuter(vertex));

	if (!IsConvex)
	{
		// Seven indices give two triangles, and the last index is ignored. An index without a
		// corner throws.
		for (int i = 0; i + 2 < Mesh->Triangles.Count(); i += 3)
			_triangles.push_back({_corners.at(Mesh->Triangles[i]), _corners.at(Mesh->Triangles[i + 1]),
				_corners.at(Mesh->Triangles[i + 2])});
		// A growing vector would move the triangles, so their addresses are taken only when all
		// are in.
		for (Triangle& triangle : _triangles)
			_tree->Add(Volume::Hull(triangle).Bounds(), &triangle);
	}
	return Volume::Hull(_corners);
}

Vector3 MeshCollider::ClosestPoint(const Vector3& point)
{
	if (IsConvex)
		return Collider::ClosestPoint(point);
	Refresh();
	const Volume place = Volume::Sphere(point, 0);
	Gap::Measure nearest = FarAway;
	// Tries every triangle, since the closest may lie at any distance.
	for (const Triangle& triangle : _triangles)
		nearest = Nearer(nearest, place, triangle);
	return Vector3(nearest.Point);
}

Gap::Measure MeshCollider::MeasureTo(const Volume& mover) const
{
	if (IsConvex)
		return Collider::MeasureTo(mover);
	// Stays infinite if the tree finds no triangle near the mover's bounds.
	Gap::Measure nearest = FarAway;
	_tree->FindIn<Triangle>(mover.Bounds(), BoxTree::Anything, [&](const Triangle& triangle) {
		nearest = Nearer(nearest, mover, triangle);
	});
	return nearest;
}

std::optional<Gap::Measure> MeshCollider::FindTouch(
	const Volume& mover, const Vector3d& direction, double length) const
{
	if (IsConvex)
		return Collider::FindTouch(mover, direction, length);
	std::optional<Gap::Measure> nearest;
	const BoxTree::Path path = {mover.Bounds(), Vector3(direction), static_cast<float>(length)};
	_tree->FindAlong<Triangle>(path, BoxTree::Anything, [&](const Triangle& triangle, float left) {
		const auto touch = Gap(mover, Volume::Hull(triangle)).FindTouch(direction, length);
		if (touch && (!nearest || touch->Distance < nearest->Distance))
			nearest = touch;
		// A touch at 4 on a way of 10 leaves only the first 4 to search.
		return nearest ? static_cast<float>(nearest->Distance) : left;
	});
	return nearest;
}

} // namespace rooftop
