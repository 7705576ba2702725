#pragma once

#include "engine/physics/Collider.h"

namespace rooftop {

struct Mesh;

// Shaped like a mesh. A convex one fills the hull around the mesh's corners; any other is only as thick as
// its triangles, for things that don't move.
class MeshCollider : public Collider
{
public:
	std::shared_ptr<const rooftop::Mesh> Mesh;
	bool IsConvex = false;

	Vector3 ClosestPoint(const Vector3& point) override;
	Gap::Measure MeasureTo(const Volume& mover) const override;
	std::optional<Gap::Measure> FindTouch(
		const Volume& mover, const Vector3d& direction, double length) const override;

	// Three corners each, in the world; none of a convex one.
	std::span<const std::array<Vector3d, 3>> Triangles() const { return _triangles; }

	DESCRIBED(MeshCollider)

protected:
	Volume Fill(const Placement& world) override;

private:
	using Triangle = std::array<Vector3d, 3>;

	std::vector<Vector3d> _corners;
	std::vector<Triangle> _triangles;
	std::unique_ptr<BoxTree> _tree = std::make_unique<BoxTree>(); // of the triangles
};

} // namespace rooftop
