/*
 * Compares a resting hero who has every passive skill with the same hero without them. Each of the
 * two runs first brings him into its own state and then lets 500 frames pass, so neither needs a
 * separate preparation between the counts.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/maths/Vector3.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"

using namespace rooftop;

BENCH(Passives)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street");
	const auto korvex = engine.Services().Resolve<IUnitsDatabase>().Get(UnitId("Korvex"));
	IUnit& hero = engine.Services().Resolve<IUnitFactory>().SpawnPlayer(korvex, {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
	hero.SetActive(true);
	engine.Frames(120);

	constexpr int Frames = 500; // so that giving and taking them doesn't count
	IPassiveSkillsManager& passives = hero.CombatManager().PassiveSkills();
	// Taken from the assets and not from a list, so that a new passive skill is measured without a
	// change here.
	const auto all = Assets::Current().All<PassiveSkillModel>();
	// The removal may meet skills that he doesn't have, as when this run comes first.
	auto rest = [&] {
		for (const auto& skill : all)
			passives.Remove(*skill);
		engine.Frames(Frames);
	};
	// Only adds; it is the other run that takes the skills away again.
	auto restWithAll = [&] {
		for (const auto& skill : all)
			passives.Add(skill);
		engine.Frames(Frames);
	};
	Compare("500 frames of a hero at rest with every passive skill, beside one without", restWithAll, rest);
}
