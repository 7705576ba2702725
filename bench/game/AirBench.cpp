/*
 * Starts the whole game, goes to the street and times its frames with no hero, with a hero on the
 * ground, in the air and on a wall, and finally with ten webs. Each figure is that of a complete
 * frame, so the first one has to be subtracted to get what a hero or the webs cost.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IWebSpawner.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitAttribute.h"

using namespace rooftop;

// What a hero costs wherever he is, and what his webs do.
BENCH(Air)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street");
	auto& units = engine.Services().Resolve<IUnitFactory>();
	const auto& kinds = engine.Services().Resolve<IUnitsDatabase>();
	Measure("a frame without anybody", [&] { engine.Frames(1); });
	IUnit& hero = units.SpawnPlayer(kinds.Get(UnitId("VuvaVor")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
	hero.SetActive(true);
	// Ten untimed frames let the hero settle in his new state; the same is done after each change
	// of it below.
	engine.Frames(10);
	Measure("a hero on the ground", [&] { engine.Frames(1); });
	hero.Body().Transform().SetPosition({0, 10, -30});
	hero.State().Attributes().TryApply(UnitAttribute::FloatInAir);
	engine.Frames(10);
	Measure("in the air", [&] { engine.Frames(1); });
	// The first hero has to go before the second comes, or the wall would be charged with both.
	// The reference must not be used after this.
	hero.Body().Destroy();
	engine.Frames(2);
	IUnit& runner = units.SpawnPlayer(kinds.Get(UnitId("Korvex")), {-7.4f, 3, -31}, Quaternion::FromEuler({0, -90, 0}), 1, 0);
	runner.SetActive(true);
	runner.State().Attributes().TryApply(UnitAttribute::WallRunning);
	engine.Frames(10);
	Measure("on a wall", [&] { engine.Frames(1); });
	Keep(runner.Movement().CurrentMoveTactic());
	runner.Body().Destroy();
	engine.Frames(2);

	SceneObject& from = Scenes::Current().Create("From");
	for (int i = 0; i < 10; ++i)
		engine.Services().Resolve<IWebSpawner>().Spawn()->Shoot(from, Vector3(static_cast<float>(i), 5, 20));
	Measure("ten webs", [&] { engine.Frames(1); });
}
