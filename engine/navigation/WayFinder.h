#pragma once

#include "engine/navigation/NavigationAreas.h"
#include "engine/navigation/NavigationPath.h"

#include <memory>
#include <vector>

class dtNavMesh;
class dtNavMeshQuery;
class dtQueryFilter;

namespace rooftop {

struct NavigationMesh;

// A point where somebody can stand, and the polygon of the mesh below it; none if that is 0.
struct GroundPoint
{
	Vector3 Position;
	unsigned Polygon = 0;

	explicit operator bool() const { return Polygon != 0; }
};

// Answers questions about one navigation mesh.
class WayFinder
{
public:
	explicit WayFinder(const NavigationMesh& mesh);
	~WayFinder();

	// The nearest point within a distance, but no more than `height` above or below.
	GroundPoint FindNearest(const Vector3& point, float distance, float height, AreaMask areas) const;

	// The corners of the shortest way. Where there is none the search soon ends.
	PathStatus FindWay(
		const GroundPoint& from, const GroundPoint& to, AreaMask areas, std::vector<Vector3>& corners);

	// Whether the shortest way is straight, give or take a hand's breadth.
	bool IsStraight(const GroundPoint& from, const GroundPoint& to, AreaMask areas);

	// Goes towards a point as far as the ground reaches, along its edge if need be. For short ways.
	GroundPoint Slide(
		const GroundPoint& from, const Vector3& to, AreaMask areas = AreaMask::Everything) const;

private:
	// Which polygons can be reached from which if only some areas may be entered.
	struct Islands
	{
		AreaMask Areas;
		std::vector<int> Numbers; // by tile and polygon
	};

	GroundPoint TrySlide(const GroundPoint& from, const Vector3& to, AreaMask areas) const;
	std::size_t PlaceOf(unsigned polygon) const;
	const Islands& IslandsOf(AreaMask areas);
	void Flood(Islands& islands, unsigned polygon, int number);
	int FindPolygons(const GroundPoint& from, const GroundPoint& to, AreaMask areas);

	std::unique_ptr<dtNavMesh> _mesh;
	std::unique_ptr<dtNavMeshQuery> _query;
	std::vector<std::size_t> _firstPlaces; // by tile
	std::vector<std::unique_ptr<Islands>> _islands;
	std::vector<unsigned> _polygons; // of the way that is being looked for
	std::vector<Vector3> _corners;   // the corners of a way that nobody keeps
};

} // namespace rooftop
