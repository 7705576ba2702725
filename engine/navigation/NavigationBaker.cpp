/*
 * Turns colliders that stand still into tiles of a navigation mesh, with Recast and Detour. The
 * constructors gather the colliders with their areas and bounds. Bake divides these bounds into
 * tiles and shares them out among threads. For each tile the grounds fill a field of solid
 * columns, places without headroom are dropped, and the rest becomes polygons and then bytes. The
 * threads share the gathered grounds and settings but have fields of their own. The grounds refer
 * to their colliders, so these must outlive the baker's work.
 */
#include "engine/navigation/NavigationBaker.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/navigation/NavigationGround.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/ObjectCopier.h"
#include "engine/scene/Scenes.h"

#include <recastnavigation/DetourAlloc.h>
#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshBuilder.h>
#include <recastnavigation/Recast.h>

#include <atomic>
#include <cmath>
#include <future>
#include <limits>
#include <thread>

namespace rooftop {

namespace {

constexpr float Cell = 0.2f;        // along x and z
constexpr float CellHeight = 0.05f;
constexpr int TileCells = static_cast<int>(NavigationTile::Size / Cell + 0.5f);
constexpr float Edge = 0.01f;       // of a cell: what ends there doesn't reach into it

constexpr float MaxContourError = 1.3f; // cells
constexpr int LongestEdge = 60;         // cells
constexpr int SmallestRegion = 100;     // cells: the tops of kiosks and lamps are left out
constexpr int MergedRegion = 400;
constexpr float HeightSamples = 1.2f;   // metres
constexpr float MaxHeightError = 0.1f;

// Recast and Detour report failure by their result; this turns it into an exception that names the
// step.
void Require(bool isDone, std::string_view step)
{
	if (!isDone)
		throw Exception(Format("A tile of the navigation mesh can't be baked: {0} failed.", step));
}

// An agent's sizes, in cells.
struct Sizes
{
	int Radius;
	int Height;
	int Step;
	int Border; // around a tile, so that it fits its neighbours

	// Radius and height are rounded up and the step down, so that no agent is promised more than
	// it can do. Sizes of 0.4, 2 and 0.3 metres give 2, 40 and 6 cells, and a border of 5. Edge
	// keeps a rounding error from making 3 cells out of 2.
	explicit Sizes(const NavigationSettings& settings)
		: Radius(static_cast<int>(std::ceil(settings.AgentRadius / Cell - Edge))),
		  Height(static_cast<int>(std::ceil(settings.AgentHeight / CellHeight - Edge))),
		  Step(static_cast<int>(settings.StepHeight / CellHeight + Edge)), Border(Radius + 3) {}
};

void FindPolygons(rcCompactHeightfield& open, const Sizes& sizes, rcPolyMesh& mesh)
{
	rcContext context(false);
	// This comes before the regions, so that they are made only of ground where an agent's centre
	// may be. The distances must be there before the regions are found.
	Require(rcErodeWalkableArea(&context, sizes.Radius, open), "keeping away from walls");
	Require(rcBuildDistanceField(&context, open), "measuring");
	Require(rcBuildRegions(&context, open, sizes.Border, SmallestRegion, MergedRegion), "finding regions");
	rcContourSet contours;
	Require(rcBuildContours(&context, open, MaxContourError, LongestEdge, contours), "finding outlines");
	Require(rcBuildPolyMesh(&context, contours, DT_VERTS_PER_POLYGON, mesh), "making polygons");
	// Area 1 becomes flag 2 and area 15 becomes 32768, so 16 areas just fill the 16 bits.
	for (int i = 0; i < mesh.npolys; ++i)
		mesh.flags[i] = static_cast<unsigned short>(1u << mesh.areas[i]); // searches see areas as flags
}

// The parameters come with the tile's place and the agent's sizes. They only point into the two
// meshes, so these must live until the bytes are written.
NavigationTile WriteTile(dtNavMeshCreateParams& params, const rcPolyMesh& mesh, const rcPolyMeshDetail& heights)
{
	params.verts = mesh.verts;
	params.vertCount = mesh.nverts;
	params.polys = mesh.polys;
	params.polyFlags = mesh.flags;
	params.polyAreas = mesh.areas;
	params.polyCount = mesh.npolys;
	params.nvp = mesh.nvp;
	params.detailMeshes = heights.meshes;
	params.detailVerts = heights.verts;
	params.detailVertsCount = heights.nverts;
	params.detailTris = heights.tris;
	params.detailTriCount = heights.ntris;
	std::copy_n(mesh.bmin, 3, params.bmin);
	std::copy_n(mesh.bmax, 3, params.bmax);
	params.cs = Cell;
	params.ch = CellHeight;
	params.buildBvTree = true;
	unsigned char* bytes = nullptr;
	int count = 0;
	Require(dtCreateNavMeshData(&params, &bytes, &count), "writing");
	// Detour allocated the bytes, so its own function has to free them, even if copying them
	// throws.
	const std::unique_ptr<unsigned char, void (*)(void*)> owner(bytes, &dtFree);
	return {std::vector<unsigned char>(bytes, bytes + count)};
}

} // namespace

NavigationBaker::NavigationBaker() { Add(Scenes::Current().Active().Objects()); }

// The grounds refer to colliders in the copy, so the baker owns it.
NavigationBaker::NavigationBaker(const SceneObject& scene) : _copy(ObjectCopier::Copy(scene))
{
	Add(_copy->Children());
}

void NavigationBaker::Add(SceneObject::ChildRange objects)
{
	for (SceneObject& object : objects)
	{
		// This skips the objects below as well, since they are visited only at the end of the
		// loop.
		if (!object.IsActive())
			continue;
		const auto* body = object.FindInParents<Rigidbody>();
		// Whatever hangs on an enabled body may move away, so it is no part of the mesh.
		const bool isStill = !body || !body->IsEnabled();
		object.ForAll<Collider>([&](Collider& collider) {
			if (isStill && collider.IsEnabled() && !collider.IsTrigger && !As<CharacterController>(collider))
				Add(collider);
		});
		Add(object.Children());
	}
}

void NavigationBaker::Add(Collider& collider)
{
	const auto* ground = collider.Object().FindInParents<NavigationGround>();
	const auto* mesh = As<MeshCollider>(collider);
	const Bounds& bounds = collider.Bounds();
	// The first collider replaces the initial bounds, which would otherwise count as if something
	// stood there.
	if (_grounds.empty())
		_bounds = bounds;
	for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z})
	{
		_bounds.Min.*axis = std::min(_bounds.Min.*axis, bounds.Min.*axis);
		_bounds.Max.*axis = std::max(_bounds.Max.*axis, bounds.Max.*axis);
	}
	_grounds.push_back({collider, mesh ? mesh->Triangles() : std::span<const Triangle>(),
		NavigationAreas::Current().Find(ground ? ground->Area : "Walkable"), bounds});
}

NavigationMesh NavigationBaker::Bake() const
{
	// Rounding down keeps places below zero apart from tile 0: bounds from -10 to 50 give the
	// tiles -1, 0 and 1.
	auto tileAt = [](float place) { return static_cast<int>(std::floor(place / NavigationTile::Size)); };
	struct Place
	{
		int X;
		int Z;
	};
	std::vector<Place> places;
	for (int z = tileAt(_bounds.Min.z); z <= tileAt(_bounds.Max.z); ++z)
		for (int x = tileAt(_bounds.Min.x); x <= tileAt(_bounds.Max.x); ++x)
			places.push_back({x, z});

	// All elements exist before the threads start, so each thread can write to its own without a
	// lock.
	std::vector<NavigationTile> tiles(places.size());
	std::atomic<std::size_t> next = 0;
	auto bake = [&] {
		// The counter hands out each index once. A thread that had easy tiles simply takes more of
		// them.
		for (std::size_t i; (i = next++) < places.size();)
			tiles[i] = BakeTile(places[i].X, places[i].Z);
	};
	std::vector<std::future<void>> workers;
	for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
		workers.push_back(std::async(std::launch::async, bake));
	// Waits for the thread, and throws here what a tile threw there.
	for (std::future<void>& worker : workers)
		worker.get();

	// Tiles and places share their indices, so empty tiles can go only when all threads are done.
	std::erase_if(tiles, [](const NavigationTile& tile) { return tile.Bytes.empty(); });
	if (tiles.empty())
		throw InvalidOperationException("Nobody could walk anywhere: the scene has no ground.");
	return {.Tiles = List<NavigationTile>(std::move(tiles))};
}

unsigned char NavigationBaker::AreaOf(const Ground& ground, double normalY) const
{
	// At a limit of 45 degrees the cosine is about 0.71: a normal with y 0.8 keeps its area, one
	// with 0.6 gets Nothing. Ground that is too steep is still filled in, so it blocks the way.
	const bool isFlat = normalY >= Cos(_settings.SlopeLimit * RadiansPerDegree);
	return static_cast<unsigned char>(isFlat ? ground.Area : NavigationArea::Nothing);
}

// Fills a column of cells between the heights at which a plate of a cell's size meets the ground from above and from below.
void NavigationBaker::FillColumn(rcHeightfield& field, const Ground& ground, int x, int z) const
{
	// The plate starts a metre outside the bounds and ends a metre beyond the other side.
	const double height = ground.Bounds.Size().y + 2;
	// The plate is 0.196 metres wide instead of 0.2, so a wall that ends at the cell's edge
	// doesn't fill the next cell too.
	const float size = Cell * (1 - 2 * Edge);
	const Vector3d center = {field.bmin[0] + (x + 0.5) * Cell, 0, field.bmin[2] + (z + 0.5) * Cell};
	Volume plate = Volume::Box(center, {size, 0, size}, Quaternion::Identity);
	plate.Center.y = ground.Bounds.Max.y + 1;
	const auto top = ground.Collider.FindTouch(plate, {0, -1, 0}, height);
	if (!top)
		return;
	const double highest = plate.Center.y - top->Distance;
	plate.Center.y = ground.Bounds.Min.y - 1;
	const auto bottom = ground.Collider.FindTouch(plate, {0, 1, 0}, height);
	// Where nothing is met from below, the column is as thin as a span can be.
	const double lowest = bottom ? plate.Center.y + bottom->Distance : highest;

	const int end = static_cast<int>(std::ceil((highest - field.bmin[1]) / CellHeight - Edge));
	const int start = static_cast<int>(std::floor((lowest - field.bmin[1]) / CellHeight + Edge));
	// From a field's floor at 0, heights of 0.52 and 1.02 give the cells 10 to 21. The limits keep
	// at least one cell between the two, since a span can't be empty.
	const auto last = static_cast<unsigned short>(std::clamp(end, 1, RC_SPAN_MAX_HEIGHT));
	const auto first = static_cast<unsigned short>(std::clamp(start, 0, last - 1));
	rcContext context(false);
	Require(rcAddSpan(&context, field, x, z, first, last, AreaOf(ground, top->Normal.y), 1), "filling");
}

void NavigationBaker::FillTriangles(rcHeightfield& field, const Ground& ground) const
{
	rcContext context(false);
	for (const auto& triangle : ground.Triangles)
	{
		const Vector3 corners[] = {Vector3(triangle[0]), Vector3(triangle[1]), Vector3(triangle[2])};
		// The order of a triangle's corners decides whether its normal points up or down, so only
		// the size of y counts below.
		const Vector3 normal = Cross(corners[1] - corners[0], corners[2] - corners[0]).Normalized();
		Require(rcRasterizeTriangle(&context, &corners[0].x, &corners[1].x, &corners[2].x,
					AreaOf(ground, std::abs(normal.y)), field, 1), "filling");
	}
}

void NavigationBaker::Fill(rcHeightfield& field) const
{
	auto cellAt = [](float place, float start, int count) {
		// Ground that reaches beyond the field is cut off at the field's first or last cell.
		return std::clamp(static_cast<int>(std::floor((place - start) / Cell)), 0, count - 1);
	};
	const Vector3 low = {field.bmin[0], field.bmin[1], field.bmin[2]};
	const Vector3 high = {field.bmax[0], field.bmax[1], field.bmax[2]};
	for (const Ground& ground : _grounds)
	{
		if (!ground.Bounds.Touches({low, high}))
			continue;
		if (!ground.Triangles.empty())
		{
			FillTriangles(field, ground);
			continue;
		}
		const int endX = cellAt(ground.Bounds.Max.x, low.x, field.width);
		// The field's height is its number of cells along z.
		const int endZ = cellAt(ground.Bounds.Max.z, low.z, field.height);
		for (int z = cellAt(ground.Bounds.Min.z, low.z, field.height); z <= endZ; ++z)
			for (int x = cellAt(ground.Bounds.Min.x, low.x, field.width); x <= endX; ++x)
				FillColumn(field, ground, x, z);
	}
}

NavigationTile NavigationBaker::BakeTile(int x, int z) const
{
	const Sizes sizes(_settings);
	const int cells = TileCells + 2 * sizes.Border;
	// All tiles start at the same whole cell height, so that their heights agree where they meet.
	// A lowest point of -0.12 gives -0.15.
	const float lowest = CellHeight * std::floor(_bounds.Min.y / CellHeight);
	// With a border of 5 cells tile 0 begins at -1 metre, and the field is 210 cells wide instead
	// of 200.
	const Vector3 low = {x * NavigationTile::Size - sizes.Border * Cell, lowest,
		z * NavigationTile::Size - sizes.Border * Cell};
	const Vector3 high = {low.x + cells * Cell, _bounds.Max.y, low.z + cells * Cell};
	rcContext context(false);
	rcHeightfield solid;
	Require(rcCreateHeightfield(&context, solid, cells, cells, &low.x, &high.x, Cell, CellHeight), "a start");
	Fill(solid);
	// Spans with too little room above lose their area here, before the open field takes over the
	// areas.
	rcFilterWalkableLowHeightSpans(&context, sizes.Height, solid);
	rcCompactHeightfield open;
	Require(rcBuildCompactHeightfield(&context, sizes.Height, sizes.Step, solid, open), "finding room");

	rcPolyMesh mesh;
	FindPolygons(open, sizes, mesh);
	// Detour refuses to write a tile without polygons. Bake drops the empty one.
	if (mesh.npolys == 0)
		return {};
	Require(mesh.npolys <= NavigationTile::MostPolygons, "keeping it simple");
	const std::unique_ptr<rcPolyMeshDetail, void (*)(rcPolyMeshDetail*)> heights(
		rcAllocPolyMeshDetail(), &rcFreePolyMeshDetail);
	Require(rcBuildPolyMeshDetail(&context, mesh, open, HeightSamples, MaxHeightError, *heights), "heights");

	dtNavMeshCreateParams params = {};
	params.tileX = x;
	params.tileY = z;
	// The parameters take these sizes in metres, while the steps above count in cells.
	params.walkableHeight = _settings.AgentHeight;
	params.walkableRadius = _settings.AgentRadius;
	params.walkableClimb = _settings.StepHeight;
	return WriteTile(params, mesh, *heights);
}

} // namespace rooftop
