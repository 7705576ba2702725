/*
 * Finds what 50 flying projectiles add to a frame, by taking the time of a frame before the launch
 * from the time after it. The same missiles then serve to count the requests for memory in 60 more
 * frames, so they have to stay in flight through both counts.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ProjectileMovements.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <algorithm>
#include <chrono>

using namespace rooftop;

BENCH(Missiles)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street");
	const auto& kinds = engine.Services().Resolve<IUnitsDatabase>();
	IUnit& hero = engine.Services().Resolve<IUnitFactory>().SpawnPlayer(
		kinds.Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
	hero.SetActive(true);
	engine.Frames(10);

	// The best of many counts, since a busy machine only makes it slower.
	auto secondsOfFrame = [&] {
		double best = 1;
		for (int frame = 0; frame < 100; ++frame)
		{
			const auto start = std::chrono::steady_clock::now();
			engine.Frames(1);
			best = std::min(best, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
		}
		return best;
	};
	// Has to be taken before the launch, with the hero already in place, so that he cancels out in
	// the difference.
	const double without = secondsOfFrame();
	DamageObject hit;
	hit.Inflictor = hero;
	// Five rows of ten above each other: i = 23 starts at x = 3 - 5 = -2 and at a height of 1 + 2
	// = 3.
	for (int i = 0; i < 50; ++i)
		SpawnProjectile(PoolableElementId("bullet"), hit)
			->SetMovement(std::make_shared<ForwardProjectileMovement>(ProjectileMovementConfig{.Speed = 5}, nullptr, 60.0f))
			.StartMovement({static_cast<float>(i % 10) - 5, 1 + static_cast<float>(i / 10), -30}, Vector3::Forward, false);
	// Keeps the first frames after the launch out of the count.
	engine.Frames(5);
	Tell("a frame's share of 50 missiles in flight", secondsOfFrame() - without);
	TellAllocations("requests for memory in a second in which only they fly", [&] { engine.Frames(60); });
}
