/*
 * Walks the hero along a fixed round through the city and checks that people and cars come and go
 * where it is not noticed. Each frame moves him a step, runs the engine and compares who is there
 * with who was there the frame before. Accidents are counted separately and on request, by
 * measuring distances between points along the cars and the pedestrians.
 */
#include "tests/game/city/TownWalk.h"

#include "app/composition/GameStart.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <algorithm>

namespace rooftop {

// The corners are visited in turn, and after the last one he heads for the first again.
static const Vector3 Route[] = {{-11, 0.2f, -60}, {-11, 0.2f, 60}, {-11, 0.2f, 11}, {11, 0.2f, 11}, {40, 0.2f, 40},
	{68, 0.2f, 11}, {68, 0.2f, -60}, {68, 0.2f, -11}, {11, 0.2f, -11}};

TownWalk::TownWalk(rooftop::Engine& engine)
	: Traffic(engine.Services().Resolve<CarTrafficService>()), Crowd(engine.Services().Resolve<CityCrowdService>()),
	  Grid(engine.Services().Resolve<SceneGridService>()), _engine(engine)
{
	Container& services = engine.Services();
	VisitScene(engine, "City");
	const auto& hero = services.Resolve<IUnitsDatabase>().Get(UnitId("Korvex"));
	_hero = services.Resolve<IUnitFactory>().SpawnPlayer(hero, Route[0], Quaternion::Identity, 1, 0);
	Grid.SetActive(true);
	engine.Frames(60); // the campaign's next mission keeps cars away from its place
	// The starting point for comparison. Without it the first Frame would take everybody already
	// there for a sudden arrival.
	_there = WhereAllAre();
}

// Who comes and goes because of it may be seen.
void TownWalk::SetQualityLevel(QualityLevel level)
{
	_engine.Services().Resolve<IPerformanceService>().SetQualityLevel(level);
	_engine.Frames(1);
	_there = WhereAllAre();
}

// Maps each car and pedestrian to its cell. The addresses serve to recognise objects between
// frames and are not followed later, since an object may be gone by then.
TownWalk::Places TownWalk::WhereAllAre() const
{
	Places places;
	for (const CarController* car : Traffic.TrafficCars())
		places[&car->Object()] = Grid.FindCell(car->Object().Position());
	for (const CityCrowdUnit* unit : Crowd.Units())
		places[&unit->Object()] = Grid.FindCell(unit->Object().Position());
	return places;
}

void TownWalk::Frame()
{
	// 0.1 m a frame is 6 m/s, so the first leg of 120 m takes 1200 frames. MoveTowards ends
	// exactly on its target, which is why comparing with == works.
	const Vector3 place = MoveTowards(_hero->Body().Position(), Route[_next], 0.1f);
	_hero->Body().Transform().SetPosition(place);
	if (place == Route[_next])
		_next = (_next + 1) % std::size(Route);
	_engine.Frames(1);

	Places there = WhereAllAre();
	// A newcomer is fine in a cell that has just been activated or lies on the perimeter.
	// Elsewhere he has appeared in plain sight.
	for (const auto& [object, cell] : there)
		if (!_there.contains(object))
			SuddenArrivals += !std::ranges::count(Grid.NewActivatedCells(), cell)
				&& !std::ranges::count(Grid.PerimeterCells(), cell);
	// Those who left are judged by the cell they were in a frame ago. If it is no longer active,
	// they went with it; if it is on the perimeter, they may go.
	for (const auto& [object, cell] : _there)
		if (!there.contains(object))
			SuddenDepartures +=
				std::ranges::count(Grid.ActiveCells(), cell) && !std::ranges::count(Grid.PerimeterCells(), cell);
	_there = std::move(there);
}

int TownWalk::CountAccidents() const
{
	const std::vector<const CarController*> cars(Traffic.TrafficCars().begin(), Traffic.TrafficCars().end());
	// any_of counts a car and a pedestrian once, even if he is near several points of the car. A
	// pair that stays close counts again at the next call.
	int accidents = CountCrashes(cars);
	for (const CarController* car : cars)
		for (const CityCrowdUnit* unit : Crowd.Units())
			accidents += std::ranges::any_of(OutlineOf(*car),
				[&](const Vector3& place) { return Distance(place, unit->Object().Position()) < 1; });
	return accidents;
}

// Rear, middle and front along the car's axis, 2.8 m from end to end. Its width is covered by the
// distances that callers compare with.
std::array<Vector3, 3> OutlineOf(const CarController& car)
{
	const Vector3 half = car.Object().Forward() * 1.4f;
	const Vector3& middle = car.Object().Position();
	return {middle - half, middle, middle + half};
}

int CountCrashes(std::span<const CarController* const> cars)
{
	// Two cars in line with their middles 4 m apart have ends 4 - 2.8 = 1.2 m apart, which counts
	// as touching. At 5 m the gap is 2.2 m and does not.
	const auto touch = [](const CarController& car, const CarController& other) {
		return std::ranges::any_of(OutlineOf(car), [&](const Vector3& mine) {
			return std::ranges::any_of(
				OutlineOf(other), [&](const Vector3& theirs) { return Distance(mine, theirs) < 1.6f; });
		});
	};
	int count = 0;
	// other stays below i, so each pair is compared once and no car with itself: three cars make
	// three pairs.
	for (std::size_t i = 0; i < cars.size(); ++i)
		for (std::size_t other = 0; other < i; ++other)
			count += touch(*cars[i], *cars[other]);
	return count;
}

} // namespace rooftop
