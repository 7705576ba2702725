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
	// The cone lies along z. Everything inside of it is behind all these walls.
	struct Wall
	{
		Vector3 Point;
		Vector3 Normal; // outwards
	};

	void AddWall(const Vector3& point, const Vector3& normal, Vector2 radii);
	bool IsInside(const Vector3& point) const;

	std::vector<Vector3> _sides; // where it looks, as the searcher sees it
	std::vector<Wall> _walls;
	Vector3 _lowest; // of all corners: with few of them the walls alone lead further out
	Vector3 _highest;
	std::vector<const Ref<IUnit>*> _found;
};

} // namespace rooftop
