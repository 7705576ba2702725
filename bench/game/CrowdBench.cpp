/*
 * Tells what 30 pedestrians add to a frame, in a street and in a larger town, by taking the time
 * of a frame before they came from the time after. Promenade owns an engine with the started game,
 * a hero and two city services switched off. TellCostIn makes a new one for each scene, so the two
 * runs share no engine.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/random/Random.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ISceneGridService.h"
#include "game/city/grid/SpawnAreaSegments.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <chrono>

using namespace rooftop;

namespace {

// A hero who stands in a scene, and the people who are added.
class Promenade
{
public:
	explicit Promenade(std::string_view scene)
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, scene);
		Get<ISceneGridService>().SetActive(false);
		Get<IDynamicObjectsService>().SetActive(false);
		Get<IUnitFactory>().SpawnPlayer(
			Get<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
		_engine.Frames(60);
	}

	// Anywhere within 60 m of the middle.
	void Add(int count)
	{
		Random& dice = Random::OfEngine();
		auto& crowd = Get<CityCrowdService>();
		// Counts the people who are there, not the tries: a try that adds nobody is followed by
		// another at a new place, and count is the total, not the number to add.
		while (static_cast<int>(crowd.Units().size()) < count)
			crowd.TrySpawn({{dice.NextFloat(-60, 60), 0.15f, dice.NextFloat(-60, 60)}, 2});
		_engine.Frames(600);
	}

	// The median over ten seconds.
	double SecondsOfFrame()
	{
		std::vector<double> frames;
		for (int frame = 0; frame < 600; ++frame)
		{
			const auto start = std::chrono::steady_clock::now();
			_engine.Frames(1);
			frames.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
		}
		// Puts at index 300 the value that would stand there if all 600 were sorted, the upper of
		// the two middle ones. A few very slow frames thus hardly move the result, as they would a
		// mean.
		std::ranges::nth_element(frames, frames.begin() + 300);
		return frames[300];
	}

	void ReplaceOne()
	{
		auto& crowd = Get<CityCrowdService>();
		SceneObject& unit = crowd.Units().front()->Object();
		// A copy, taken before the removal, so that the newcomer's place doesn't depend on the
		// removed object.
		const Vector3 place = unit.Position();
		crowd.Remove(unit);
		crowd.TrySpawn({place, 2});
	}

private:
	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	Engine _engine;
};

void TellCostIn(const char* scene, const char* name)
{
	Promenade place(scene);
	const double alone = place.SecondsOfFrame();
	place.Add(30);
	Tell(name, place.SecondsOfFrame() - alone);
	// Compares the text, not the pointers. The people added above are still there, so front() has
	// somebody to give.
	if (std::string_view(scene) == "City")
		Measure("one of them goes and another one comes", [&] { place.ReplaceOne(); });
}

} // namespace

BENCH(Crowd)
{
	TellCostIn("Street", "30 passers-by in a street, a frame");
	TellCostIn("City", "30 in a town ten times as large");
}
