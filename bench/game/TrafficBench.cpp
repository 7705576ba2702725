/*
 * Times the cars of a town whose roads form a square grid, first with 3 blocks to a side and then
 * with 10. The constructor starts the game, builds roads and grid on a hidden object, shows a copy
 * of it and lets the town run before anything is measured. The benchmark scales the time of a
 * frame to 20 cars, so that both towns can be compared whatever number of cars each holds.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "game/city/ITrafficLightService.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/grid/SceneGridInitializer.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/roads/RoadSystem.h"
#include "game/core/IPerformanceService.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <chrono>

using namespace rooftop;

namespace {

// The street, and roads in squares of 70 m all around it. The hero stands in the middle of one.
class RushHour
{
public:
	explicit RushHour(int blocks)
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		Get<IPerformanceService>().SetQualityLevel(QualityLevel::High);
		Get<IUnitFactory>().SpawnPlayer(
			Get<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);

		// Stays switched off while roads and grid are filled in; only the copy made from it is
		// switched on.
		SceneObject& written = Scenes::Current().Create("Town");
		written.SetActive(false);
		auto& roads = written.Add<RoadSystem>();
		// With 3 blocks the edge is -105, so the columns stand at x -105, -35, 35 and 105, the
		// rows at z -135, -65, 5 and 75.
		const float edge = -Block * (static_cast<float>(blocks) / 2);
		for (int column = 0; column <= blocks; ++column)
			for (int row = 0; row <= blocks; ++row)
			{
				roads.Crossings.Add(NameOf(column, row),
					{edge + static_cast<float>(column) * Block, 0, edge - 30 + static_cast<float>(row) * Block});
				// Each crossing links only to the column and the row before it, so no street is
				// added twice: 3 blocks give 16 crossings and 24 streets.
				if (column > 0)
					roads.Streets.Add({NameOf(column - 1, row), NameOf(column, row)});
				if (row > 0)
					roads.Streets.Add({NameOf(column, row - 1), NameOf(column, row)});
			}
		auto& grid = written.Add<SceneGridInitializer>();
		grid.Corner = {edge, 0, edge - 30};
		grid.Size = Vector3{1, 0, 1} * (static_cast<float>(blocks) * Block);
		grid.Road = roads;
		Scenes::Current().Instantiate(written, {.Services = &_engine.Services()}).SetActive(true);
		_engine.Frames(1);
		Get<ISceneGridService>().SetActive(true);
		_engine.Frames(600);
	}

	// All that cars do in a frame, over ten seconds: the median of their frames.
	double SecondsOfDriving()
	{
		std::vector<double> frames;
		auto& traffic = Get<CarTrafficService>();
		for (int frame = 0; frame < 600; ++frame)
		{
			// The frame stays outside the clock; only the two ticks called by hand after it are
			// timed.
			_engine.Frames(1);
			const auto start = std::chrono::steady_clock::now();
			traffic.Tick();
			traffic.FixedTick();
			frames.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
		}
		// Puts in place 300 what would stand there after a full sort, so a few very slow frames
		// don't shift the result.
		std::ranges::nth_element(frames, frames.begin() + 300);
		return frames[300];
	}

	void RunFrame() { _engine.Frames(1); }
	std::size_t CarCount() { return Get<CarTrafficService>().TrafficCars().size(); }

	// Off the street and on again.
	void SendOneRound()
	{
		auto& traffic = Get<CarTrafficService>();
		CarController& car = *traffic.TrafficCars().back();
		// Read before the car is removed, since road and lane come from its state. Lanes above 1
		// count as 1.
		const CarSpawnAreaSegment place{car.State.CurrentRoad, std::min(car.State.CurrentLane, 1), {0.4f, 0.6f}};
		traffic.RemoveTrafficCar(car);
		traffic.TrySpawnTrafficCar(place);
	}

private:
	static constexpr float Block = 70;

	static std::string NameOf(int column, int row) { return std::to_string(column) + "-" + std::to_string(row); }

	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	Engine _engine;
};

} // namespace

BENCH(Traffic)
{
	{
		RushHour town(3);
		// If 40 cars took 2 ms, this would tell 1 ms.
		Tell("20 cars drive for a frame", town.SecondsOfDriving() * 20 / static_cast<double>(town.CarCount()));
		Measure("the whole frame of a town with cars", [&] { town.RunFrame(); });
		Measure("a car goes to the pool and back", [&] { town.SendOneRound(); });
	}
	RushHour town(10);
	Tell("the same in a town ten times as large", town.SecondsOfDriving() * 20 / static_cast<double>(town.CarCount()));
	Measure("its whole frame", [&] { town.RunFrame(); });
}
