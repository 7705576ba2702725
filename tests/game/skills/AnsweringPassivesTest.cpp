/*
 * Checks passive skills that answer to something: hits taken or dealt, hard landings, ramming a
 * car, or a changed limit of health. A test gives a unit a model, provokes the event by a real
 * fight or by telling the signal itself, and compares health, energy or attributes. Models stay
 * shared with the skill that uses them, so tests change their figures on the way. Where a skill is
 * taken away again, the tests check that its effect goes with it.
 */
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/city/ICar.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/passive/CounterReactionPassiveSkill.h"
#include "game/skills/passive/ExtraFocusPassiveSkills.h"
#include "game/skills/passive/OverridePassiveSkills.h"
#include "game/skills/passive/RammingVaruPassiveSkill.h"
#include "game/skills/passive/UnitLandingAttackPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitSignals.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A car reduced to what ramming asks for. Tests set its speed and status directly, and asking for
// its configuration throws, so that such a use would not pass unnoticed.
struct RammedCar final : Component, ICar
{
	const std::string& Id() const override { return Name; }
	SceneObject& Body() const override { return Object(); }
	IWebHandle* Handle() const override { return nullptr; }
	CarType Type() const override { return CarType::Base; }
	float Velocity() const override { return Speed; }
	const CarConfiguration& Configuration() const override { throw InvalidOperationException("It has none."); }
	CarStatus& Status() override { return State; }

	DESCRIBED(RammedCar)

	std::string Name = "Rammed";
	CarStatus State;
	float Speed = 0;
};

struct AnsweringPassivesTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});

	template<class Model>
	static std::shared_ptr<Model> Own(std::string_view name)
	{
		// The asset is shared by everybody who gets it, so tests change a copy. The cast is not
		// checked at run time: the name has to belong to a record of type Model.
		auto model = std::static_pointer_cast<Model>(CopyOf(RecordOf<Model>::Info, Assets::Current().Get<Model>(name).get()));
		model->Key = "Own";
		return model;
	}
	static void Give(IUnit& unit, std::shared_ptr<const PassiveSkillModel> model)
	{
		unit.CombatManager().PassiveSkills().Add(std::move(model));
	}
	static void Take(IUnit& unit, const PassiveSkillModel& model) { unit.CombatManager().PassiveSkills().Remove(model); }
};

} // namespace

DESCRIBE_DERIVED(RammedCar, Component)

TEST_F(AnsweringPassivesTest, TheNinjaAnswersTheThirdBlow)
{
	IUnit& ninja = SpawnEnemy("Ninja", {0, 0, -1.2f});
	Pass(0.3f);
	const int health = Hero.Health().CurrentHp();
	// Returns all that the hero has lost since the beginning, not the loss of one blow. The ninja
	// is healed each time, so he lives to answer the third.
	auto strike = [&] {
		Strike(Hero, ninja, "LightHit");
		Pass(0.6f);
		ninja.Health().Restore();
		return health - Hero.Health().CurrentHp();
	};
	EXPECT_EQ(strike(), 0);
	EXPECT_EQ(strike(), 0);
	EXPECT_GT(strike(), 0);
	EXPECT_FALSE(Has(ninja, UnitAttribute::Evading));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AnsweringPassivesTest, AnAnswerIsReadyAsOftenAsItsFiguresSay)
{
	const UnitAttribute armed = UnitAttribute::CanAutoMeleeBlock;
	// Attempts is the number of hits let through before an answer, ForCooldown the answers before
	// a rest of Cooldown seconds, and Limit the answers in all, where 0 sets no limit. Pause is
	// the time between hits, and Story has a "!" for each hit that finds him ready.
	struct Case { const char* What; int Attempts, ForCooldown, Limit; float Cooldown, Forget, Pause; std::string Story; };
	const std::vector<Case> cases = {
		{"at once", 0, 1, 0, 0, 0, 0, "!!!!!!"},
		{"on the third hit", 2, 1, 0, 0, 0, 0, "..!..!"},
		{"after a pause it counts anew", 1, 1, 0, 0, 3, 4, "..!..!"},
		{"two, and a rest", 0, 2, 0, 5, 0, 1, "!!...."},
		{"once in its life", 0, 1, 1, 0, 0, 0, "!....."},
	};
	for (const Case& is : cases)
	{
		SCOPED_TRACE(is.What);
		auto model = Own<CounterReactionPassiveSkillModel>("NinjaGuard");
		model->Key = is.What;
		model->AttemptsQuantityForLaunch = is.Attempts;
		model->LaunchesForCooldown = is.ForCooldown;
		model->LaunchesLimit = is.Limit;
		model->Cooldown = is.Cooldown;
		model->ResetLaunchAttemptsDelay = is.Forget;
		// These attributes come with the skill and go with it, whether or not it is ever
		// triggered.
		model->InstantAttributes = {UnitAttribute::IgnoreKnockDown};
		Give(Thug, model);
		EXPECT_TRUE(Has(Thug, UnitAttribute::IgnoreKnockDown));
		std::string story;
		for (int hit = 0; hit < 6; ++hit)
		{
			// Only the signal is told, so the thug loses no health and all six hits reach the
			// skill.
			Thug.Events().Tell(TakeDamageSignal{NewHit("LightHit", Hero), true});
			story += Has(Thug, armed) ? '!' : '.';
			if (Has(Thug, armed))
				Thug.Events().Tell(StartCounterReactionSignal{model->ReactionType});
			Pass(is.Pause);
		}
		if (is.Forget == 0)
			EXPECT_EQ(story, is.Story);
		else
			EXPECT_EQ(story, ".!.!.!") << "the decision comes before the hit is counted";
		const auto heavy = NewHit("LightHit", Hero);
		// A hit of this priority must not make him ready, whatever the count says.
		heavy->Priority = 5;
		Thug.Events().Tell(TakeDamageSignal{heavy, true});
		EXPECT_FALSE(Has(Thug, armed));
		Take(Thug, *model);
		EXPECT_FALSE(Has(Thug, UnitAttribute::IgnoreKnockDown));
	}
}

TEST_F(AnsweringPassivesTest, HeroesGainEnergyByWoundsThatTheyDealAndTake)
{
	auto dealt = std::make_shared<ExtraFocusOnHitPassiveSkillModel>();
	dealt->Key = "Dealt";
	dealt->FocusScaler = 2;
	dealt->DisallowedDamageAttributes = {DamageAttribute::NoFocus};
	auto taken = std::make_shared<ExtraFocusOnTakingDamagePassiveSkillModel>();
	taken->Key = "Taken";
	taken->HpToFocusConvertFactor = 4;
	const auto quiet = Assets::Current().Get<DamageObject>("LightHit")->Copy();
	quiet->Add(DamageAttribute::NoFocus);

	// Measures one hit: the energy starts from 0, so the result is what this hit alone brought.
	auto gain = [&](IUnit& who, IUnit& whom, std::span<const DamageAttribute> attributes) {
		Hero.State().SetSkillEnergy(0);
		const auto hit = NewHit("LightHit", who);
		for (DamageAttribute attribute : attributes)
			hit->Add(attribute);
		whom.TakeHit(hit);
		Pass(0.1f);
		return Hero.State().SkillEnergy().Value();
	};
	const DamageAttribute noFocus[] = {DamageAttribute::NoFocus};
	// The hero gains by dealing a hit even without a passive skill, so later results are compared
	// with this.
	const int usual = gain(Hero, Thug, {});
	Give(Hero, dealt);
	EXPECT_EQ(gain(Hero, Thug, {}), usual + 2);
	EXPECT_EQ(gain(Hero, Thug, noFocus), 0);
	EXPECT_EQ(gain(Thug, Hero, {}), 0);
	Give(Hero, taken);
	// The hit costs 10 health, and division in whole numbers gives 10 / 4 = 2.
	EXPECT_EQ(gain(Thug, Hero, {}), 10 / 4);
	Take(Hero, *dealt);
	Take(Hero, *taken);
	Thug.Health().Restore();
	EXPECT_EQ(gain(Hero, Thug, {}), usual);
	EXPECT_EQ(gain(Thug, Hero, {}), 0);
}

TEST_F(AnsweringPassivesTest, WhoLandsHardStrikesAllAround)
{
	const auto landing = Own<UnitLandingAttackPassiveSkillModel>("VaruLanding");
	Give(Hero, landing);
	Thug.Health().Init(500); // he gets up again
	// Stages a landing without a real fall. The speed is set back to zero before the clip event,
	// so the skill must have kept it from the moment of landing.
	auto fall = [&](float speed) {
		Thug.Health().Restore();
		Hero.Body().SetVelocity({0, -speed, 0});
		Hero.State().Attributes().TryApply(std::array{UnitAttribute::Falling, UnitAttribute::Landing});
		Hero.State().Attributes().TryRemove(std::array{UnitAttribute::Falling, UnitAttribute::Landing});
		Hero.Body().SetVelocity(Vector3::Zero);
		Hero.Animator().AnimatorEvent("landed");
		// A second event must add nothing; otherwise the loss would be double the expected figure.
		Hero.Animator().AnimatorEvent("landed"); // the fall is spent
		return Thug.Health().MaxHp() - Thug.Health().CurrentHp();
	};
	EXPECT_EQ(fall(landing->VelocityRange.x - 1), 0);
	EXPECT_EQ(fall(landing->VelocityRange.x), static_cast<int>(landing->DamageRange.x));
	// A speed beyond the range is treated like its upper end and deals the greatest damage.
	EXPECT_EQ(fall(100), static_cast<int>(landing->DamageRange.y));
	Thug.Body().Transform().SetPosition({0, 0.02f, -10});
	EXPECT_EQ(fall(100), 0);

	// A range without width must be refused by the model's own check.
	landing->VelocityRange = {5, 5};
	EXPECT_ANY_THROW(landing->Check());
}

TEST_F(AnsweringPassivesTest, VaruLandsOnThugsFromHisHighestJump)
{
	IUnit& varu = SpawnHero("Varu", {2, 0, 0});
	Give(varu, Assets::Current().Get<PassiveSkillModel>("VaruLanding"));
	IUnit& victim = SpawnEnemy("Thug", {2, 0, 1.2f});
	Pass(0.3f);
	IActiveSkill& jump = *varu.CombatManager().ActiveSkills().Get("VaruJump");
	jump.Use(ButtonState::Release, {.HoldDuration = 1});
	Pass(3);
	EXPECT_LT(victim.Health().CurrentHp(), victim.Health().MaxHp());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AnsweringPassivesTest, OneRammingIsOneDamage)
{
	Thug.Body().Destroy();
	const auto ramming = Own<RammingVaruPassiveSkillModel>("VaruRamming");
	// The centres are 4 apart and the box reaches 0.5 towards him, so he has 3.5 at most to gather
	// speed.
	ramming->MinimalUnitVelocityToHit = ramming->MinimalVelocityToHit = 5; // he has no room to get faster
	SceneObject& object = Scenes::Current().Create("Car");
	object.SetLayer(Layers::Current().Find("Car"));
	object.SetPosition({0, 0.7f, -26});
	object.Add<BoxCollider>().Size = Vector3(4, 1.4f, 1);
	auto& car = object.Add<RammedCar>();
	car.State.Health.Set(10);

	// A run before he has the skill, to show that merely running does the car no harm.
	Run(Hero, {0, 1}, 1);
	EXPECT_EQ(car.State.Health.Value(), 10);
	Give(Hero, ramming);
	// Returns the loss counted from 10 over all runs so far, so a run without effect repeats the
	// previous result.
	auto ram = [&] {
		Hero.Body().Transform().SetPosition({0, 0.02f, -30});
		Pass(0.4f);
		Run(Hero, {0, 1}, 1.5f);
		return 10 - car.State.Health.Value();
	};
	// He goes on pushing against the car for the rest of the 1.5 s, yet it is damaged once.
	EXPECT_EQ(ram(), ramming->DamageToCar);
	EXPECT_EQ(ram(), 2 * ramming->DamageToCar);
	// Only the reported velocity changes and the box stays in place, so it is the difference of
	// speeds that spares the car.
	car.Speed = 6; // it drives away in front of him
	EXPECT_EQ(ram(), 2 * ramming->DamageToCar);
	car.Speed = 0;
	car.State.IsWrecked = true;
	EXPECT_EQ(ram(), 2 * ramming->DamageToCar);
	car.State.IsWrecked = false;
	ramming->CanHitAllCars = false;
	EXPECT_EQ(ram(), 2 * ramming->DamageToCar);
	ramming->CanHitAllCars = true;
	car.State.Health.Set(1);
	const int wrecked = ram();
	// Starting from 1, the health becomes 1 - DamageToCar, and 10 minus that is 9 + DamageToCar;
	// the loss is not cut off at zero.
	EXPECT_EQ(wrecked, 9 + ramming->DamageToCar);
	EXPECT_EQ(ram(), wrecked) << "nobody rams a wreck";
}

TEST_F(AnsweringPassivesTest, OtherLimitsOfHealthKeepWhatIsMissing)
{
	auto model = std::make_shared<HealthUpdatePassiveSkillModel>();
	model->Key = "Heart";
	struct Case { int Health, Changed, OnTheWay, After; };
	// What is missing stays the same. With 70 of 100, 30 are missing, so 150 gives 120 and going
	// back gives 70. With 30 of 100, 70 are missing, more than the new limit of 50, so 1 is left;
	// then 49 are missing, and going back gives 51. Whoever has 0 stays at 0.
	for (const Case& is : {Case{100, 150, 150, 100}, {70, 150, 120, 70}, {30, 50, 1, 51}, {0, 150, 0, 0}})
	{
		SCOPED_TRACE(is.Health);
		Hero.Health().Init(100);
		Hero.State().SetHealth(is.Health);
		model->BaseHealth = 100;
		model->ChangedHealth = is.Changed;
		Give(Hero, model);
		EXPECT_EQ(Hero.Health().MaxHp(), is.Changed);
		EXPECT_EQ(Hero.Health().CurrentHp(), is.OnTheWay);
		Take(Hero, *model);
		EXPECT_EQ(Hero.Health().MaxHp(), 100);
		EXPECT_EQ(Hero.Health().CurrentHp(), is.After);
	}
}
