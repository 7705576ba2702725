/*
 * Measures whole frames of a long fight, the worst frame that each finisher causes, and, for
 * comparison, as many bodies that merely walk. EndlessFight keeps the fight going by tapping the
 * attack button and healing everyone at intervals, all within its RunFrame, so frames have to be
 * run through that method. WorstFrame triggers a strike and then runs such frames under the clock.
 * WalkingBodies uses a bare engine without the game.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IInputManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"

#include <algorithm>

using namespace rooftop;

namespace {

// A hero who strikes without end, and twelve of four kinds who strike back. Nobody dies of it.
class EndlessFight
{
public:
	EndlessFight()
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, "Street");
		IUnit& hero = Get<IUnitFactory>().SpawnPlayer(
			Get<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
		// The hero is let in before any enemy and so is _units[0], on which UseFinisher relies.
		LetIn(hero);
		Get<IBotTargetsStorage>().Add(hero);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		_brain = Get<IBotsBrainFactory>().Create();
		Get<IBotsBrainProvider>().Add(*_brain);
		_brain->SetPlay(true);
		// Three of each kind in two rows of six: i = 7 is a Gunman, as 7 % 4 = 3, at x = -3 + 1 =
		// -2 and z = -26 + 1 = -25.
		for (int i = 0; i < 12; ++i)
			Add(std::array{"Thug", "Brute", "Ninja", "Gunman"}[i % 4], {-3 + static_cast<float>(i % 6), 0.02f, -26 + static_cast<float>(i / 6)});
		// The enemies come near and the fight gets going before anything is measured.
		for (int frame = 0; frame < 300; ++frame)
			RunFrame();
	}

	void RunFrame()
	{
		constexpr int FramesOfATap = 10;
		IInputManager& hands = Get<IInputManager>();
		// The button is down in three frames of ten and up in seven: down in frames 10 to 12, up
		// from 13 to 19, down again at 20. Without the release it would be one long hold and not a
		// series of taps.
		if (++_frame % FramesOfATap < 3)
			hands.Press("Attack");
		else
			hands.Release("Attack");
		// Together with the high health limit of LetIn this keeps everyone alive, so that the
		// number of fighters stays the same however long the measuring goes on.
		if (_frame % 30 == 0)
			for (const Ref<IUnit>& unit : _units)
				unit->Health().Restore();
		_engine.Frames(1);
	}

	// The slowest frame of a strike; of several the best, since a busy machine only makes it slower.
	double WorstFrame(const std::function<void()>& strike)
	{
		// The slowest of 150 frames is kept for each strike and the least of these over 20
		// strikes: worst frames of 9, 7 and 12 ms would give 7. A stall that comes with every
		// strike remains, while a chance one drops out.
		constexpr int Strikes = 20, Frames = 150;
		double best = 1;
		for (int i = 0; i < Strikes; ++i)
		{
			strike();
			double slowest = 0;
			for (int frame = 0; frame < Frames; ++frame)
				slowest = std::max(slowest, SecondsOf([this] { RunFrame(); }));
			best = std::min(best, slowest);
		}
		return best;
	}

	// Whatever the hero does, and also if this isn't his.
	void UseFinisher(std::string_view key)
	{
		const auto model = Assets::Current().Get<ActiveSkillModel>(key);
		IActiveSkillsManager& skills = _units[0]->CombatManager().ActiveSkills();
		// What the hero is doing is broken off first, so that it can't stand in the way of the
		// finisher. The skill is added before it is used, as he may not have it.
		skills.InterruptAll();
		skills.Add(model);
		skills.Use(*model);
	}

private:
	void LetIn(IUnit& unit)
	{
		unit.SetActive(true);
		unit.State().InitHealthLimit(100'000);
		_units.emplace_back(unit);
	}

	void Add(std::string_view kind, const Vector3& place)
	{
		const Quaternion towardsHim = Quaternion::Look(-Vector3::Forward);
		IUnit& enemy = Get<IUnitFactory>().SpawnEnemy(
			Get<IUnitsDatabase>().Get(UnitId(kind)), place, towardsHim, _brain->Id(), {}, true);
		LetIn(enemy);
		enemy.EnemyController()->SetSpawnPosition(place, towardsHim);
		enemy.EnemyController()->SetEnableAI(true);
	}

	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	// Declared first and so destroyed last, after the brain and the references to units that live
	// in its world.
	Engine _engine;
	std::unique_ptr<IBotsBrain> _brain;
	std::vector<Ref<IUnit>> _units;
	int _frame = 0;
};

// As many bodies that walk, and nothing else.
class WalkingBodies
{
public:
	WalkingBodies()
	{
		// Thirteen, as many as the hero and his twelve enemies.
		for (int i = 0; i < 13; ++i)
		{
			SceneObject& body = Scenes::Current().Create("Body");
			body.SetPosition({static_cast<float>(i), 0, 0});
			_bodies.push_back(&body.Add<CharacterController>());
		}
	}

	void RunFrame()
	{
		// The side changes in each frame, so a body steps 0.1 one way and then 0.1 back. It stays
		// near its own x and creeps forward by 0.01 a frame.
		_side = -_side;
		for (CharacterController* body : _bodies)
			body->Move({_side, 0, 0.01f});
		_engine.Frames(1);
	}

private:
	Engine _engine;
	std::vector<CharacterController*> _bodies;
	float _side = 0.1f;
};

} // namespace

BENCH(Fight)
{
	EndlessFight fight;
	Measure("a frame of a hero against 12, with the camera", [&] { fight.RunFrame(); });
}

// At most twice as long as one without.
BENCH(Finishers)
{
	EndlessFight fight;
	// The same fight with a strike that does nothing; each finisher is told beside this figure.
	// All of them use one fight, so the skills added for earlier finishers are not taken away
	// before the next.
	const double plain = fight.WorstFrame([] {});
	for (const char* finisher : {"KorvexKnee", "VaruQuake", "VuvaVorUplift", "VureverFireRing", "ZuveruzoShieldLeap", "ZovozizadFlurry",
			 "RuvedTentacles", "VaruCrash", "VuvaVorDive", "RuvedFrenzy", "RuvedShadowStrike"})
		Tell("worst frame with " + std::string(finisher), fight.WorstFrame([&] { fight.UseFinisher(finisher); }), plain);
}

BENCH(FightsBodies)
{
	WalkingBodies bodies;
	Measure("13 bodies walk, and nothing else", [&] { bodies.RunFrame(); });
}
