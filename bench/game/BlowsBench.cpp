/*
 * Times what a hero's blow costs when eight enemies stand in its reach, in the started game and
 * not in a small test world. The game runs to the login and enters the street before units are
 * spawned, and ten frames pass before the first count. One DamageObject serves all the counts and
 * gains its knock-down only before the last, so the order of the counts matters.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

#include <algorithm>
#include <chrono>

using namespace rooftop;

BENCH(Blows)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street");
	auto& units = engine.Services().Resolve<IUnitFactory>();
	const auto& kinds = engine.Services().Resolve<IUnitsDatabase>();
	IUnit& hero = units.SpawnPlayer(kinds.Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
	hero.SetActive(true);
	std::vector<Ref<IUnit>> thugs;
	for (int i = 0; i < 8; ++i)
	{
		// The row runs from x = -3 to -3 + 0.8 * 7 = 2.6, two ahead of the hero, so that its 5.6
		// fit in the blow's width of 8.
		const Vector3 place{-3 + 0.8f * static_cast<float>(i), 0.02f, -28};
		thugs.emplace_back(units.SpawnEnemy(kinds.Get(UnitId("Thug")), place, Quaternion::Identity, {}, {}, true));
		thugs.back()->SetActive(true);
	}
	engine.Frames(10);

	DamageObject jab;
	jab.Damage = 1;
	jab.Inflictor = hero;
	jab.Collider = {.Collider = {8, 2, 3}, .ForwardOffset = 1.5f, .HeightOffset = 1};
	Measure("whom a blow reaches: 8", [&] { Keep(hero.CombatManager().GetPotentialTargets(jab, {0, 0.02f, -30}).size()); });

	// Between two blows the street goes on, so that their effects are over. The best of several counts, since a busy machine
	// only makes it slower.
	auto secondsOfBlow = [&] {
		// An upper bound to start from: a result of exactly 1 means that no blow took less than a
		// second.
		double best = 1;
		for (int blow = 0; blow < 30; ++blow)
		{
			const auto start = std::chrono::steady_clock::now();
			// Nothing but the sending is timed. The frames and the healing after it stay outside
			// the clock, and the healing keeps the damage of 30 blows from adding up.
			hero.CombatManager().SendDamage(jab, thugs);
			best = std::min(best, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
			engine.Frames(240);
			for (const Ref<IUnit>& thug : thugs)
				thug->Health().Restore();
		}
		return best;
	};
	Tell("a blow meets 8 thugs, who flinch", secondsOfBlow());
	jab.Attributes.Add(DamageAttribute::KnockDown);
	Tell("the same with knock-downs", secondsOfBlow());
}
