/*
 * Sets up enemies whose authored attacks are replaced by a harmless test skill that reports each
 * use to the world. `TakeInstead` prepares a preset and a behaviour, `SpawnThug` copies both and
 * ties the enemy to the current brain, and the skill then fills `Blows` and `StrikingNow` through
 * two callbacks. Changes to the behaviour or the brain must therefore come before the spawn. The
 * watching helpers advance the game frame by frame and look after each one.
 */
#include "tests/game/enemies/BrawlWorld.h"

#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/random/Random.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

namespace {

struct TestBlowModel;

struct TestBlow final : AbstractActiveSkill
{
	TestBlow(IUnit& unit, const TestBlowModel& model, const IConfigProviderService& configs);
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	// Kept by reference, so the model has to outlive the skill.
	const TestBlowModel& Model;
};

struct TestBlowModel final : ActiveSkillModel
{
	std::function<void(IUnit& who)> Begin;
	std::function<void()> End;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override
	{
		return services.Create<TestBlow>(unit, *this);
	}
};

TestBlow::TestBlow(IUnit& unit, const TestBlowModel& model, const IConfigProviderService& configs)
	: AbstractActiveSkill(unit, model, configs), Model(model)
{
}

Flow<> TestBlow::SkillSequence()
{
	Model.Begin(Unit());
	co_await Seconds(0.5f);
}

// Takes back the count that `Begin` raised. `StrikingNow` stays right only if each begun blow
// comes through here once, also when it fails or is broken off.
void TestBlow::FinalizeSkill() { Model.End(); }

} // namespace

BrawlWorld::BrawlWorld()
{
	// A fixed seed, so that random choices repeat from run to run.
	Random::OfEngine() = Random(7);
	TakeInstead("Thug");
	StartBrain();
}

void BrawlWorld::TakeInstead(std::string_view kind)
{
	_preset = Get<IUnitsDatabase>().Get(UnitId(kind));
	// Works on a copy, so that tests can change the behaviour without touching the preset from the
	// database. Only the series are replaced; the rest stays as authored for the kind.
	_behaviour = CopyOf(*_preset->BehaviourConfig).Share();
	_behaviour->Series = Empty;
	SkillsSeriesConfig& series = *_behaviour->Series.Add(Make<SkillsSeriesConfig>());
	series.Skills.Add({.Delay = {0.2f, 0.4f}, .UseSkillDistance = {0, 0.8f}, .Skill = NewBlow("Blow")});
}

std::shared_ptr<ActiveSkillModel> BrawlWorld::NewBlow(std::string key)
{
	auto blow = std::make_shared<TestBlowModel>();
	blow->Key = key;
	blow->SkillFamily = key;
	blow->Begin = [this, key](IUnit& who) {
		++StrikingNow;
		Ref<IUnit> target = MindOf(who).TokenTarget();
		// Without a target the distance is 0, which passes any upper limit. The blow is recorded
		// before `WhenStriking` runs, so it counts even if that throws.
		Blows.push_back({key, who, target, target ? HorizontalDistanceToCollider(who, *target) : 0});
		WhenStriking(who);
	};
	blow->End = [this] { --StrikingNow; };
	return blow;
}

void BrawlWorld::StartBrain()
{
	Brain = Get<IBotsBrainFactory>().Create();
	Get<IBotsBrainProvider>().Add(*Brain);
	Brain->SetPlay(true);
}

void BrawlWorld::LeadBy(BrainConfig config)
{
	// The config is stored by target, so a hero is needed just to name one. He is gone again
	// before the new brain starts. Thugs spawned earlier keep the id of the old brain.
	IUnit& anyHero = SpawnHero("Korvex", {0, 0, 50});
	Get<IBotsBrainConfigStorage>().SetConfigForTarget(anyHero, std::make_shared<BrainConfig>(std::move(config)));
	anyHero.Body().Destroy();
	StartBrain();
}

IUnit& BrawlWorld::SpawnTarget(const Vector3& place)
{
	IUnit& hero = SpawnHero("Korvex", place);
	Get<IBotTargetsStorage>().Add(hero);
	return hero;
}

IUnit& BrawlWorld::SpawnThug(const Vector3& place)
{
	const Vector3 position = Vector3{0, 0.02f, -30} + place;
	const std::shared_ptr<UnitPreset> preset = CopyOf(*_preset).Share();
	// Each thug has copies of his own, so a later change to `Behaviour()` reaches only those
	// spawned after it.
	preset->BehaviourConfig = CopyOf(*_behaviour).Share();
	IUnit& thug =
		Get<IUnitFactory>().SpawnEnemy(preset, position, Quaternion::Identity, Brain->Id(), EnemyGroupId("Brawl"), true);
	thug.SetActive(true);
	MindOf(thug).SetEnableAI(true);
	return thug;
}

IEnemyController& BrawlWorld::MindOf(const IUnit& unit) { return *unit.EnemyController(); }

std::string BrawlWorld::StateOf(const IUnit& unit)
{
	const std::string name(MindOf(unit).DebugState());
	constexpr std::size_t prefix = std::string_view("EnemyBehaviour").size();
	// "EnemyBehaviourWaitState" has 23 letters; without the 14 in front and the 5 at the end,
	// "Wait" is left. An empty name is returned as it is, since `substr` would throw on it.
	return name.empty() ? name : name.substr(prefix, name.size() - prefix - std::string_view("State").size());
}

std::vector<std::string> BrawlWorld::WatchStates(const IUnit& unit, float seconds)
{
	// The first entry is the state before any frame has passed. After that only changes are added,
	// so a state that comes and goes within one frame isn't seen.
	std::vector<std::string> story{StateOf(unit)};
	Watch(seconds, [&] {
		if (story.back() != StateOf(unit))
			story.push_back(StateOf(unit));
	});
	return story;
}

void BrawlWorld::Watch(float seconds, const std::function<void()>& look)
{
	for (float time = 0; time < seconds; time += 1.0f / 60)
	{
		Pass(1.0f / 60);
		look();
	}
}

} // namespace rooftop
