#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/core/IPerformanceService.h"
#include "game/flow/IEnvironmentCleanupService.h"
#include "game/flow/SceneLoader.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "metagame/config/world/DynamicObjectsConfig.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "tests/game/city/Town.h"
#include "tests/game/units/UnitWorld.h"

#include <map>

// Walks through content/city/City.json, with its traffic and its passers-by.

using namespace rooftop;
using testing::IsEmpty;

namespace {

// A hero who runs round and round the town at 6 m a second, through streets and over squares.
struct TownLifeTest : UnitWorld
{
	TownLifeTest()
	{
		Get<IPerformanceService>().SetQualityLevel(QualityLevel::ExtraLow);
		Flows flows;
		const Task<> move = flows.Start(MoveToTheCity(Get<IEnvironmentCleanupService>(), Get<SceneLoader>()));
		while (move.IsPending())
			Pass(0.02f);
		Hero = SpawnHero("Korvex");
		Hero->Body().Transform().SetPosition(Route[0]);
		Pass(1); // the campaign's next mission keeps cars away from its place
		WatchComingAndGoing();
		SuddenArrivals = 0;
	}

	static Flow<> MoveToTheCity(IEnvironmentCleanupService& cleanup, SceneLoader& scenes)
	{
		co_await cleanup.PrepareForNewScene();
		co_await scenes.Load(SceneId("City"));
	}

	void Walk()
	{
		const Vector3 place = MoveTowards(Hero->Body().Position(), Route[_next], 0.1f);
		Hero->Body().Transform().SetPosition(place);
		if (place == Route[_next])
			_next = (_next + 1) % Route.size();
		Pass(1.0f / 60);
	}

	// Cars and people may only appear in cells that have just become active or lie at the edge, and vanish from others.
	void WatchComingAndGoing()
	{
		std::map<const SceneObject*, const GridCell*> there;
		for (const CarController* car : Traffic.TrafficCars())
			there[&car->Object()] = Grid.FindCell(car->Object().Position());
		for (const CityCrowdUnit* unit : Crowd.Units())
			there[&unit->Object()] = Grid.FindCell(unit->Object().Position());
		for (const auto& [object, cell] : there)
			if (!_there.contains(object))
				SuddenArrivals += !std::ranges::count(Grid.NewActivatedCells(), cell)
					&& !std::ranges::count(Grid.PerimeterCells(), cell);
		for (const auto& [object, cell] : _there)
			if (!there.contains(object))
				SuddenDepartures += std::ranges::count(_activeCells, cell);
		_there = std::move(there);
		_activeCells = {Grid.ActiveCells().begin(), Grid.ActiveCells().end()};
	}

	int CountAccidents() const
	{
		const std::vector<const CarController*> cars(Traffic.TrafficCars().begin(), Traffic.TrafficCars().end());
		int accidents = CountCrashes(cars);
		for (const CarController* car : cars)
			for (const CityCrowdUnit* unit : Crowd.Units())
				accidents += std::ranges::any_of(OutlineOf(*car),
					[&](const Vector3& place) { return Distance(place, unit->Object().Position()) < 1; });
		return accidents;
	}

	const std::vector<Vector3> Route = {{-11, 0.2f, -60}, {-11, 0.2f, 60}, {-11, 0.2f, 11}, {11, 0.2f, 11}, {40, 0.2f, 40},
		{68, 0.2f, 11}, {68, 0.2f, -60}, {68, 0.2f, -11}, {11, 0.2f, -11}};
	Ref<IUnit> Hero;
	CarTrafficService& Traffic = Get<CarTrafficService>();
	CityCrowdService& Crowd = Get<CityCrowdService>();
	SceneGridService& Grid = Get<SceneGridService>();
	int SuddenArrivals = 0;
	int SuddenDepartures = 0;

private:
	std::size_t _next = 1;
	std::map<const SceneObject*, const GridCell*> _there;
	std::vector<const GridCell*> _activeCells;
};

} // namespace

TEST_F(TownLifeTest, TheCityLivesAroundTheHeroAtEveryQuality)
{
	for (const QualityLevel quality : {QualityLevel::ExtraLow, QualityLevel::Low, QualityLevel::Medium, QualityLevel::High})
	{
		auto& performance = Get<IPerformanceService>();
		performance.SetQualityLevel(quality);
		Grid.SetActive(true);
		int accidents = 0;
		std::size_t mostPeople = 0;
		std::size_t mostCars = 0;
		for (int frame = 0; frame < 30 * 60; ++frame)
		{
			Walk();
			WatchComingAndGoing();
			accidents += frame % 30 == 0 ? CountAccidents() : 0;
			mostPeople = std::max(mostPeople, Crowd.Units().size());
			mostCars = std::max(mostCars, Traffic.TrafficCars().size());
		}
		EXPECT_EQ(accidents, 0);
		const auto& groups = performance.CurrentPerformanceSettings().DynamicObjectsConfig->Groups;
		EXPECT_LE(mostPeople, static_cast<std::size_t>(groups[0]->MaxObjectsAmount));
		EXPECT_GE(mostPeople, static_cast<std::size_t>(groups[0]->PreferredObjectsAmount));
		EXPECT_LE(mostCars, static_cast<std::size_t>(groups[1]->MaxObjectsAmount));
		EXPECT_GE(mostCars, static_cast<std::size_t>(groups[1]->PreferredObjectsAmount));
	}
	EXPECT_EQ(SuddenArrivals, 0);
	EXPECT_EQ(SuddenDepartures, 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}
