/*
 * Copies the tiles of a navigation mesh into Detour and answers questions about them: the nearest
 * ground, the corners of a way, how far one can slide. Other questions start from a polygon, so a
 * position first goes through `FindNearest`. Before a way is searched, its two ends are compared
 * by island, a number that polygons get once for each mask of areas, and this decides how much
 * effort the search is given. Searches share the query, and ways also share the buffer of
 * polygons, so one finder must not be used from several threads at once.
 */
#include "engine/navigation/WayFinder.h"

#include "base/Errors.h"
#include "engine/navigation/NavigationMesh.h"

#include <recastnavigation/DetourCommon.h>
#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>

#include <algorithm>
#include <array>
#include <bit>
#include <limits>

namespace rooftop {

namespace {

constexpr int SearchNodes = 8192;       // with fewer of them long ways read as partial
constexpr int NodesOfHopelessSearch = 256;
constexpr int LongestWay = 2048;        // polygons
constexpr int MostCorners = 512;
constexpr float HandsBreadth = 0.1f;
constexpr float FirstReach = 2;         // metres; searches for the nearest point look there first
constexpr float LastReach = 5000;       // and never farther than this, since they look into each tile on the way

// A polygon passes if its flags share at least one bit with the mask.
dtQueryFilter FilterOf(AreaMask areas)
{
	static const dtQueryFilter ordinary; // a new one sets all its costs
	dtQueryFilter filter = ordinary;
	filter.setIncludeFlags(static_cast<unsigned short>(areas.Bits()));
	return filter;
}

} // namespace

WayFinder::WayFinder(const NavigationMesh& mesh)
	: _mesh(std::make_unique<dtNavMesh>()), _query(std::make_unique<dtNavMeshQuery>()), _polygons(LongestWay)
{
	const int tileCount = std::max(1, mesh.Tiles.Count());
	const dtNavMeshParams params = {.orig = {0, 0, 0}, .tileWidth = NavigationTile::Size,
		.tileHeight = NavigationTile::Size, .maxTiles = tileCount, .maxPolys = NavigationTile::MostPolygons};
	// Detour packs salt, tile and polygon number into one 32-bit reference. More tiles leave fewer
	// bits for the salt, and `init` fails when too few remain.
	if (dtStatusFailed(_mesh->init(&params)))
		throw ConfigurationException("A navigation mesh has too many tiles.");
	for (const NavigationTile& tile : mesh.Tiles)
	{
		// The mesh writes links into it.
		auto* bytes = static_cast<unsigned char*>(dtAlloc(tile.Bytes.size(), DT_ALLOC_PERM));
		std::copy(tile.Bytes.begin(), tile.Bytes.end(), bytes);
		const int count = static_cast<int>(tile.Bytes.size());
		// Once a tile is added, the flag makes the mesh free its bytes, which is why they come
		// from `dtAlloc`. After a failure they still belong to this code and are freed before the
		// throw.
		if (dtStatusSucceed(_mesh->addTile(bytes, count, DT_TILE_FREE_DATA, 0, nullptr)))
			continue;
		dtFree(bytes);
		throw ConfigurationException("A navigation mesh is outdated. Run ./bake to make it anew.");
	}
	_query->init(_mesh.get(), SearchNodes);

	// Gives each polygon of the mesh a place in one flat list. Tiles with 3, 0 and 5 polygons
	// yield 0, 3, 3, 8: a slot without a tile still gets an entry, so that tile numbers work as
	// indices, and the last entry is the total.
	std::size_t place = 0;
	for (int i = 0; i < _mesh->getMaxTiles(); ++i)
	{
		_firstPlaces.push_back(place);
		const dtMeshTile* tile = std::as_const(*_mesh).getTile(i);
		if (!tile->header)
			continue;
		place += tile->header->polyCount;
		// The library leaves one box over, which would add the first polygon to searches far below it.
		tile->bvTree[tile->header->bvNodeCount - 1].bmin[0] = std::numeric_limits<unsigned short>::max();
	}
	_firstPlaces.push_back(place);
}

WayFinder::~WayFinder() = default;

// Looks farther and farther: what is found within reach is the nearest of all.
GroundPoint WayFinder::FindNearest(
	const Vector3& point, float distance, float height, AreaMask areas) const
{
	const dtQueryFilter filter = FilterOf(areas);
	distance = std::min(distance, LastReach);
	// For a distance of 50 the reach goes 2, 6, 18, 50. Small boxes touch few tiles, so near
	// points are found cheaply.
	for (float reach = std::min(distance, FirstReach);; reach = std::min(distance, 3 * reach))
	{
		const Vector3 box = {reach, std::min(reach, height), reach};
		GroundPoint nearest;
		_query->findNearestPoly(&point.x, &box.x, &filter, &nearest.Polygon, &nearest.Position.x);
		// The corners of the box lie farther away than the reach. A point found there doesn't
		// count yet, since a nearer one may lie just outside a side of the box.
		if (nearest && Distance(point, nearest.Position) <= reach)
			return nearest;
		if (reach >= distance)
			return {};
	}
}

// Third tile, polygon 2, with the first places 0, 3, 3, 8: 3 + 2 = 5. The reference is not
// checked, so it must belong to this mesh.
std::size_t WayFinder::PlaceOf(unsigned polygon) const
{
	unsigned salt = 0, tile = 0, number = 0;
	_mesh->decodePolyId(polygon, salt, tile, number);
	return _firstPlaces[tile] + number;
}

void WayFinder::Flood(Islands& islands, unsigned start, int number)
{
	const dtQueryFilter filter = FilterOf(islands.Areas);
	std::vector<unsigned> pending = {start};
	islands.Numbers[PlaceOf(start)] = number;
	while (!pending.empty())
	{
		const dtMeshTile* tile = nullptr;
		const dtPoly* polygon = nullptr;
		_mesh->getTileAndPolyByRefUnsafe(pending.back(), &tile, &polygon);
		pending.pop_back();
		for (unsigned link = polygon->firstLink; link != DT_NULL_LINK; link = tile->links[link].next)
		{
			const unsigned next = tile->links[link].ref;
			if (!_query->isValidPolyRef(next, &filter) || islands.Numbers[PlaceOf(next)] != 0)
				continue;
			// Numbered when it is put on the list, not when it is taken off, so no polygon is
			// listed twice.
			islands.Numbers[PlaceOf(next)] = number;
			pending.push_back(next);
		}
	}
}

const WayFinder::Islands& WayFinder::IslandsOf(AreaMask areas)
{
	for (const auto& islands : _islands)
		if (islands->Areas == areas)
			return *islands;
	// Made at the first question about a mask and kept, which holds as long as the mesh doesn't
	// change. Numbers start at 1, because 0 marks a polygon not yet visited. Each entry has its
	// own allocation, so references handed out survive growth of the list.
	Islands& islands = *_islands.emplace_back(std::make_unique<Islands>());
	islands.Areas = areas;
	islands.Numbers.resize(_firstPlaces.back());
	int count = 0;
	for (int i = 0; i < _mesh->getMaxTiles(); ++i)
	{
		const dtMeshTile* tile = std::as_const(*_mesh).getTile(i);
		for (int j = 0; tile->header && j < tile->header->polyCount; ++j)
			if (islands.Numbers[_firstPlaces[i] + j] == 0)
				Flood(islands, _mesh->getPolyRefBase(tile) | static_cast<unsigned>(j), ++count);
	}
	return islands;
}

// How many polygons there are on the way.
int WayFinder::FindPolygons(const GroundPoint& from, const GroundPoint& to, AreaMask areas)
{
	const dtQueryFilter filter = FilterOf(areas);
	const Vector3& start = from.Position;
	const Vector3& end = to.Position;
	const Islands& islands = IslandsOf(areas);
	int count = 0;
	if (islands.Numbers[PlaceOf(from.Polygon)] == islands.Numbers[PlaceOf(to.Polygon)])
	{
		_query->findPath(
			from.Polygon, to.Polygon, &start.x, &end.x, &filter, _polygons.data(), &count, LongestWay);
		return count;
	}
	// On different islands a full search would spread over all it can reach before giving up. This
	// one stops after a few steps, and finalizing it yields the way to the polygon nearest to the
	// goal so far.
	_query->initSlicedFindPath(from.Polygon, to.Polygon, &start.x, &end.x, &filter);
	_query->updateSlicedFindPath(NodesOfHopelessSearch, nullptr);
	_query->finalizeSlicedFindPath(_polygons.data(), &count, LongestWay);
	return count;
}

PathStatus WayFinder::FindWay(
	const GroundPoint& from, const GroundPoint& to, AreaMask areas, std::vector<Vector3>& corners)
{
	corners.clear();
	const int count = FindPolygons(from, to, areas);
	if (count == 0)
		return PathStatus::None;
	const unsigned last = _polygons[count - 1];
	// A way that ends early leads to the point of its last polygon that is closest to the goal, so
	// its end still lies on the ground.
	Vector3 end = to.Position;
	if (last != to.Polygon)
		_query->closestPointOnPoly(last, &to.Position.x, &end.x, nullptr);
	static_assert(sizeof(Vector3) == 3 * sizeof(float));
	// Detour writes into the vector as plain floats, so it gets its full size first and is cut to
	// the real count afterwards.
	corners.resize(MostCorners);
	int cornerCount = 0;
	_query->findStraightPath(&from.Position.x, &end.x, _polygons.data(), count, &corners[0].x, nullptr,
		nullptr, &cornerCount, MostCorners);
	corners.resize(cornerCount);
	// A way with more polygons than the buffer holds is cut off before the goal and so counts as
	// partial too.
	return last == to.Polygon ? PathStatus::Complete : PathStatus::Partial;
}

// The library's own rays often stop at once where they start at the edge of the ground, as paths do.
bool WayFinder::IsStraight(const GroundPoint& from, const GroundPoint& to, AreaMask areas)
{
	if (FindWay(from, to, areas, _corners) != PathStatus::Complete)
		return false;
	float length = 0;
	for (std::size_t i = 1; i < _corners.size(); ++i)
		length += Distance(_corners[i - 1], _corners[i]);
	// For points 10 metres apart, corners adding up to 10.05 pass and 10.2 don't.
	return length < Distance(from.Position, to.Position) + HandsBreadth;
}

// The library stays where it is if the goal lies exactly between two polygons.
GroundPoint WayFinder::Slide(const GroundPoint& from, const Vector3& to, AreaMask areas) const
{
	constexpr Vector3 Aside = {0.002f, 0, 0.002f};
	const GroundPoint end = TrySlide(from, to, areas);
	// An unchanged position may also mean that an edge is in the way. The second try then merely
	// costs a little time.
	return end.Position == from.Position ? TrySlide(from, to + Aside, areas) : end;
}

GroundPoint WayFinder::TrySlide(const GroundPoint& from, const Vector3& to, AreaMask areas) const
{
	const dtQueryFilter filter = FilterOf(areas);
	// If a slide passed more polygons than fit, the last one noted would not be the one below its
	// end. Hence only short ways.
	std::array<unsigned, 16> passed;
	int count = 0;
	GroundPoint end = from;
	_query->moveAlongSurface(from.Polygon, &from.Position.x, &to.x, &filter, &end.Position.x, passed.data(),
		&count, static_cast<int>(passed.size()));
	if (count > 0)
		end.Polygon = passed[count - 1];
	// `moveAlongSurface` doesn't fit the height to the ground, so it is read from the polygon
	// afterwards.
	_query->getPolyHeight(end.Polygon, &end.Position.x, &end.Position.y);
	return end;
}

} // namespace rooftop
