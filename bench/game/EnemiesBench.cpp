/*
 * Measures how long enemies take to think, apart from the rest of the frame. Brawl starts the
 * game, spawns the hero as a target and sets a brain to play; thugs added later are spawned with
 * that brain's id, so the brain must exist first. Their preset is a copy whose only skill is a
 * harmless pause, so that they choose and use skills without hurting the hero. The stages build on
 * each other: those who were added stay for the later counts.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/records/Copy.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"

#include <chrono>

using namespace rooftop;

namespace {

// A blow that meets nobody.
struct ShadowBoxing final : AbstractActiveSkill
{
	ShadowBoxing(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs) {}
	// Half a second of waiting is the whole skill: it takes time as a blow does but sends no
	// damage.
	Flow<> SkillSequence() override { co_await Seconds(0.5f); }
};

struct ShadowBoxingModel final : ActiveSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override
	{
		// The unit and the model are passed by hand; the container supplies the config provider,
		// the third argument of the constructor.
		return services.Create<ShadowBoxing>(unit, *this);
	}
};

class Brawl
{
public:
	Brawl()
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, "Street");
		const auto thug = Get<IUnitsDatabase>().Get(UnitId("Thug"));
		// Both the preset and its behaviour are copied, so that the series can be replaced without
		// changing what the database gives to others.
		const std::shared_ptr<EnemyBehaviourConfig> behaviour = CopyOf(*thug->BehaviourConfig).Share();
		behaviour->Series = Empty;
		behaviour->Series.Add(Make<SkillsSeriesConfig>())->Skills = {{.UseSkillDistance = {0, 0.8f}, .Skill = _blow}};
		_thug = CopyOf(*thug).Share();
		_thug->BehaviourConfig = behaviour;

		IUnit& hero = Get<IUnitFactory>().SpawnPlayer(
			Get<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
		hero.SetActive(true);
		Get<IBotTargetsStorage>().Add(hero);
		_brain = Get<IBotsBrainFactory>().Create();
		Get<IBotsBrainProvider>().Add(*_brain);
		_brain->SetPlay(true);
	}

	// They look at him, but for what stands between.
	void Add(int count, float distance)
	{
		const Quaternion towardsHim = Quaternion::Look(-Vector3::Forward);
		for (int i = 0; i < count; ++i)
		{
			// Rows of six, one apart: with a distance of 4 the thug i = 7 stands at x = -3 + 1 =
			// -2 and z = -30 + 4 + 1 = -25.
			const Vector3 place{-3 + static_cast<float>(i % 6), 0.02f, -30 + distance + static_cast<float>(i / 6)};
			IUnit& thug = Get<IUnitFactory>().SpawnEnemy(_thug, place, towardsHim, _brain->Id(), {}, true);
			thug.SetActive(true);
			thug.EnemyController()->SetSpawnPosition(place, towardsHim);
			thug.EnemyController()->SetEnableAI(true);
			// A cast across to the other base, since SecondsOfThinking calls Update on the
			// controllers directly. It relies on each controller being a Component.
			_minds.push_back(dynamic_cast<Component*>(thug.EnemyController()));
		}
		_engine.Frames(120);
	}

	// In a frame, over ten seconds.
	double SecondsOfThinking()
	{
		constexpr int frames = 600;
		std::chrono::duration<double> total{};
		for (int frame = 0; frame < frames; ++frame)
		{
			// The frame runs before the clock starts, so that the world moves on between two
			// thoughts but only the updates called by hand are counted.
			_engine.Frames(1);
			const auto start = std::chrono::steady_clock::now();
			for (Component* mind : _minds)
				mind->Update();
			total += std::chrono::steady_clock::now() - start;
		}
		// A mean over all 600 frames, not a best, so that costly thoughts which come only now and
		// then count too.
		return total.count() / frames;
	}

	void BuildWall(float distance)
	{
		SceneObject& wall = Scenes::Current().Create("Wall");
		// With a distance of 15 the wall stands at z = -15, between the first twelve at z = -26
		// and -25 and the later 48, whose eight rows run from z = -13 to -6.
		wall.SetPosition({0, 5, -30 + distance});
		wall.SetLayer(Layers::Current().Find(LayerName::Environment));
		wall.Add<BoxCollider>().Size = Vector3{60, 10, 1};
	}

	void RunFrame() { _engine.Frames(1); }

private:
	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	Engine _engine;
	// One model for all thugs; it is made before the constructor's body runs, which puts it into
	// the series.
	std::shared_ptr<ShadowBoxingModel> _blow = [] {
		auto blow = std::make_shared<ShadowBoxingModel>();
		blow->Key = "ShadowBoxing";
		return blow;
	}();
	std::shared_ptr<UnitPreset> _thug;
	std::unique_ptr<IBotsBrain> _brain;
	std::vector<Component*> _minds;
};

} // namespace

BENCH(Enemies)
{
	Brawl brawl;
	Measure("a frame of a hero in the street", [&] { brawl.RunFrame(); });
	brawl.Add(12, 4);
	Tell("12 thugs round the hero think for a frame", brawl.SecondsOfThinking());
	Measure("the whole frame", [&] { brawl.RunFrame(); });
	brawl.BuildWall(15);
	brawl.Add(48, 17);
	// The minds add up, so this is the time of all 60, to be read against that of the first 12.
	Tell("beside 48 others, behind a wall", brawl.SecondsOfThinking());
}
