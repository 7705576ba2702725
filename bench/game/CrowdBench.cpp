#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "game/city/grid/SpawnAreaSegments.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <chrono>

using namespace rooftop;

BENCH(Crowd)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	Container& services = engine.Services();
	services.Resolve<IUnitFactory>().SpawnPlayer(
		services.Resolve<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
	engine.Frames(60);
	Measure("a frame of the street", [&] { engine.Frames(1); });

	auto& crowd = services.Resolve<CityCrowdService>();
	for (int place = 0; place < 30; ++place)
		crowd.TrySpawn({{place % 2 == 0 ? -6.0f : 6.0f, 0.15f, static_cast<float>(place) * 2 - 30}, 1});
	engine.Frames(600);
	Measure("the same with 30 passers-by", [&] { engine.Frames(1); });
	Measure("one of them goes and another one comes", [&] {
		SceneObject& unit = crowd.Units().front()->Object();
		const Vector3 place = unit.Position();
		crowd.Remove(unit);
		crowd.TrySpawn({place, 1});
	});
}
