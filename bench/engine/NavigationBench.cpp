#include "engine/navigation/Navigation.h"

#include "base/Context.h"
#include "base/random/Random.h"
#include "bench/Bench.h"
#include "engine/frame/FrameLoop.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationBaker.h"
#include "engine/navigation/NavigationSurface.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Scenes.h"

#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>

#include <cstring>
#include <vector>

using namespace rooftop;

namespace {

constexpr float HalfCity = 200;

void AddBox(const Vector3& center, const Vector3& size)
{
	SceneObject& object = Scenes::Current().Create("box");
	object.SetPosition(center);
	object.Add<BoxCollider>().Size = size;
}

// Blocks of houses with streets between them, and things that stand about in the streets.
std::shared_ptr<const NavigationMesh> MakeCity()
{
	Random dice(1);
	AddBox({0, -1, 0}, {2 * HalfCity, 2, 2 * HalfCity});
	for (float x = -HalfCity + 20; x < HalfCity; x += 40)
		for (float z = -HalfCity + 20; z < HalfCity; z += 40)
		{
			AddBox({x, 10, z}, {dice.NextFloat(18, 28), 20, dice.NextFloat(18, 28)});
			for (int i = 0; i < 10; ++i)
				AddBox({x + dice.NextFloat(-20, 20), 1, z + dice.NextFloat(-20, 20)}, {1, 2, 1});
		}
	auto mesh = std::make_shared<NavigationMesh>(NavigationBaker().Bake());
	SceneObject& object = Scenes::Current().Create("Navigation");
	object.SetActive(false);
	object.Add<NavigationSurface>().Mesh = mesh;
	object.SetActive(true);
	return mesh;
}

// The library alone, with the same mesh in it.
struct Bare
{
	dtNavMesh Mesh;
	dtNavMeshQuery Query;
	dtQueryFilter Filter;
	std::vector<dtPolyRef> Polygons = std::vector<dtPolyRef>(2048);
	std::vector<Vector3> Corners = std::vector<Vector3>(512);

	explicit Bare(const NavigationMesh& mesh)
	{
		const dtNavMeshParams params = {{0, 0, 0}, NavigationTile::Size, NavigationTile::Size, mesh.Tiles.Count(),
			NavigationTile::MostPolygons};
		Mesh.init(&params);
		for (const NavigationTile& tile : mesh.Tiles)
		{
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
		Query.findNearestPoly(&from.x, box, &Filter, &start, &first.x);
		Query.findNearestPoly(&to.x, box, &Filter, &end, &last.x);
		int count = 0;
		Query.findPath(start, end, &first.x, &last.x, &Filter, Polygons.data(), &count, 2048);
		int corners = 0;
		Query.findStraightPath(&first.x, &last.x, Polygons.data(), count, &Corners[0].x, nullptr, nullptr, &corners, 512);
		return corners;
	}
};

struct Trip
{
	Vector3 From;
	Vector3 To;
};

// Between crossings.
std::vector<Trip> MakeTrips()
{
	Random dice(1);
	auto crossing = [&] { return 40.0f * static_cast<float>(dice.Next(-4, 5)); };
	std::vector<Trip> trips;
	while (trips.size() < 50)
	{
		const Trip trip = {{crossing(), 0, crossing()}, {crossing(), 0, crossing()}};
		if (std::abs(Distance(trip.From, trip.To) - 150) < 30)
			trips.push_back(trip);
	}
	return trips;
}

} // namespace

BENCH(Navigation)
{
	Context fresh;
	const auto mesh = MakeCity();
	Bare bare(*mesh);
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
	const Vector3 roof = {20, 20, 20};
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
		[&] { Keep(navigation.FindNearest({20, 0, 20}, 60)); });

	for (const Trip& trip : trips)
	{
		SceneObject& object = Scenes::Current().Create("agent");
		object.SetPosition(trip.From);
		auto& agent = object.Add<NavigationAgent>();
		agent.Speed = 0.01f; // so that they are still on their way after any number of frames
		agent.SetDestination(trip.To);
	}
	Measure("a frame of 50 agents on their way", [] { FrameLoop::Current().RunFrame(1.0f / 60); });
}
