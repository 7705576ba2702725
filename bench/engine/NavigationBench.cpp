/*
 * Compares path searches through the engine with the same searches in bare Detour, over one baked
 * city, and then times nearest-place searches and walking agents. The city must stand before the
 * mesh is baked, and the mesh must be in the scene before MakeTrips asks for places on it. The
 * agents come last, so they are no part of the searches' price.
 */
#include "engine/navigation/Navigation.h"

#include "base/Context.h"
#include "base/random/Random.h"
#include "bench/Bench.h"
#include "bench/engine/BenchWorld.h"
#include "engine/frame/FrameLoop.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationMesh.h"
#include "engine/scene/Scenes.h"

#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>

#include <cstring>
#include <vector>

using namespace rooftop;

namespace {

// The library alone, with the same mesh in it.
struct BareNavigation
{
	dtNavMesh Mesh;
	dtNavMeshQuery Query;
	dtQueryFilter Filter;
	std::vector<dtPolyRef> Polygons = std::vector<dtPolyRef>(2048);
	std::vector<Vector3> Corners = std::vector<Vector3>(512);

	explicit BareNavigation(const NavigationMesh& mesh)
	{
		const dtNavMeshParams params = {{0, 0, 0}, NavigationTile::Size, NavigationTile::Size,
			mesh.Tiles.Count(), NavigationTile::MostPolygons};
		Mesh.init(&params);
		for (const NavigationTile& tile : mesh.Tiles)
		{
			// DT_TILE_FREE_DATA hands the buffer to the mesh, which releases it with Detour's own
			// allocator. Hence dtAlloc, and hence a copy: addTile also writes links into the
			// bytes, and the source is const and still in use by the scene.
			auto* bytes = static_cast<unsigned char*>(dtAlloc(tile.Bytes.size(), DT_ALLOC_PERM));
			std::memcpy(bytes, tile.Bytes.data(), tile.Bytes.size());
			Mesh.addTile(bytes, static_cast<int>(tile.Bytes.size()), DT_TILE_FREE_DATA, 0, nullptr);
		}
		Query.init(&Mesh, 8192);
	}

	int FindPath(const Vector3& from, const Vector3& to)
	{
		const float box[] = {2, 4, 2};
		dtPolyRef start = 0, end = 0;
		Vector3 first, last;
		// The coordinates go in as float pointers, so Vector3 must be three floats in a row. The
		// box holds half sizes: a point finds polygons up to 2 m to the side and 4 m up or down.
		Query.findNearestPoly(&from.x, box, &Filter, &start, &first.x);
		Query.findNearestPoly(&to.x, box, &Filter, &end, &last.x);
		int count = 0;
		Query.findPath(start, end, &first.x, &last.x, &Filter, Polygons.data(), &count, 2048);
		int corners = 0;
		// Turns the corridor of polygons into corner points. If the search found no corridor,
		// count is still 0 and so is the result.
		Query.findStraightPath(
			&first.x, &last.x, Polygons.data(), count, &Corners[0].x, nullptr, nullptr, &corners, 512);
		return corners;
	}
};

struct Trip
{
	Vector3 From;
	Vector3 To;
};

// Of 150 m as the crow flies.
std::vector<Trip> MakeTrips()
{
	Random dice(1);
	std::vector<Trip> trips;
	while (trips.size() < 50)
	{
		auto place = [&] {
			const Vector3 anywhere = {dice.NextFloat(-95, 95), 0, dice.NextFloat(-95, 95)};
			// The result is dereferenced at once, so something walkable must lie within 30 m of
			// wherever the dice fall.
			return *Navigation::Current().FindNearest(anywhere, 30);
		};
		const Trip trip = {place(), place()};
		// Keeps pairs between 145 and 155 m apart and throws the dice again for the rest. The
		// square's diagonal of about 269 m leaves room for such pairs; in a much smaller one the
		// loop would not end.
		if (std::abs(Distance(trip.From, trip.To) - 150) < 5)
			trips.push_back(trip);
	}
	return trips;
}

} // namespace

BENCH(Navigation)
{
	Context fresh;
	const std::vector<Thing> city = MakeCity(2'000);
	for (const Thing& thing : city)
		Add(thing);
	const auto mesh = AddNavigation();
	BareNavigation bare(*mesh);
	const std::vector<Trip> trips = MakeTrips();
	Navigation& navigation = Navigation::Current();
	NavigationPath path;
	Compare("50 paths of 150 m (peer: the library alone)",
		[&] {
			for (const Trip& trip : trips)
				navigation.FindPath(trip.From, trip.To, AreaMask::Everything, path);
		},
		[&] {
			for (const Trip& trip : trips)
				Keep(bare.FindPath(trip.From, trip.To));
		});
	const Thing& house = city[20];
	// Position is the middle of the box, so half the height leads to its top: a house of 12 m has
	// its middle at 6 and its roof at 12. As no way leads up there, neither search can end by
	// arriving.
	const Vector3 roof = house.Position + Vector3(0, house.Size.y / 2, 0);
	Compare("50 paths onto a roof, which nobody can reach",
		[&] {
			for (const Trip& trip : trips)
				navigation.FindPath(trip.From, roof, AreaMask::Everything, path);
		},
		[&] {
			for (const Trip& trip : trips)
				Keep(bare.FindPath(trip.From, roof));
		});
	Measure("a nearest place within 60 m, from the middle of a house",
		[&] { Keep(navigation.FindNearest({house.Position.x, 0, house.Position.z}, 60)); });

	std::vector<NavigationAgent*> agents;
	for (const Trip& trip : trips)
	{
		SceneObject& object = Scenes::Current().Create("agent");
		object.SetPosition(trip.From);
		auto& agent = object.Add<NavigationAgent>();
		agents.push_back(&agent);
	}
	Measure("a frame of 50 agents who go there and back", [&] {
		for (std::size_t i = 0; i < agents.size(); ++i)
		{
			const auto& [from, to] = trips[i];
			// An agent turns round once it has arrived and no search is pending. It starts at From
			// with another destination than To, so it first goes to To, then back. The comparison
			// needs Destination() to return exactly what was set.
			if (!agents[i]->IsPathPending() && agents[i]->RemainingDistance() == 0)
				agents[i]->SetDestination(agents[i]->Destination() == to ? from : to);
		}
		FrameLoop::Current().RunFrame(1.0f / 60);
	});
}
