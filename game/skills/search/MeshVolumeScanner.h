#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/search/VolumeScanner.h"

namespace rooftop {

struct MeshScanVolumeConfig;
struct Vector2;

// Looks in a cone without its tip, whose ends are ellipses: ahead, to the left, to the right and behind, as its author wants
// it, and in this order.
class MeshVolumeScanner : public IVolumeScanner
{
public:
	explicit MeshVolumeScanner(const MeshScanVolumeConfig& config);

	std::span<const Ref<IUnit>* const> GetTargets(
		const IUnit& searcher, std::span<const Ref<IUnit>> candidates) override;

private:
	// One side of the cone, which lies along z. A point is inside if it is behind all walls.
	struct Wall
	{
		Vector3 Point;
		Vector3 Normal; // outwards
	};

	void AddWall(const Vector3& point, const Vector3& normal, Vector2 radii);
	bool IsInside(const Vector3& point) const;

	std::vector<Vector3> _sides; // the directions that it looks to, as the searcher sees them
	std::vector<Wall> _walls;
	Vector3 _lowest; // the lowest corner: with few corners the walls alone would lead further out
	Vector3 _highest;
	std::vector<const Ref<IUnit>*> _found;
};

} // namespace rooftop
