/*
 * Plays skills through in simulated time and checks whom they hit, in which stretch of time, and
 * what is left once they end. A typical test spawns units, takes a skill from Teach, lets some
 * frames pass, calls Use and then passes measured stretches. Hits come in by a health signal that
 * the base fixture appends to Struck, so that list is what most expectations read. Emptying it
 * between two stretches keeps one blow apart from the next.
 */
#include "base/container/TypeKey.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/melee/KillingSkills.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IsDead.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "studio/time/IPauseService.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::AllOf;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::UnorderedElementsAre;

namespace {

struct StrikesTest : StruckUnits
{
	// Hands over the hits so far and empties Struck in the same step, so the next expectation sees
	// later hits only. A unit stands in the list once per hit, so the same pointer may occur
	// several times.
	std::vector<IUnit*> TakeStruck() { return std::exchange(Struck, {}); }

	// Comparable between dummies, since SpawnDummy gives them all the same health limit.
	static int Lost(const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); }
	static Clock& Time() { return FrameLoop::Current().Time(); }
};

} // namespace

TEST_F(StrikesTest, AWhirlwindTravelsToItsTargetAndStrikesAllAroundForAsLongAsItLasts)
{
	IUnit& hero = SpawnHero("Ruved");
	IUnit& ahead = SpawnDummy({0, 0, 5});
	IUnit& beside = SpawnDummy({1.5f, 0, 0});
	IActiveSkill& whirlwind = Teach(hero, "RuvedWhirlwind");
	hero.State().SetSkillEnergy(100);
	Pass(0.1f);
	const Vector3 start = hero.Body().Position();
	whirlwind.Use(ButtonState::None, {});
	Pass(1.3f);
	EXPECT_GT(hero.Body().Position().z - start.z, 2);
	// Two hits or more on each show that it strikes again and again, not once in passing.
	EXPECT_THAT(TakeStruck(), AllOf(Contains(&beside).Times(testing::Ge(2)), Contains(&ahead).Times(testing::Ge(2))));
	// Struck was emptied just above, so a single hit in the second that follows would fail the
	// test.
	whirlwind.Interrupt();
	Pass(1);
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(StrikesTest, ATripleBlowWarnsUntilItStrikes)
{
	IUnit& ninja = SpawnEnemy("Ninja", {0, 0, 1});
	IActiveSkill& flurry = Teach(ninja, "NinjaFlurry");
	flurry.Use(ButtonState::None, {});
	Pass(0.3f);
	EXPECT_GT(ninja.State().Threat(), 0.6f);
	// This makes 0.45 seconds since the use: the warning has to be gone entirely by then, not
	// merely lower.
	Pass(0.15f);
	EXPECT_EQ(ninja.State().Threat(), 0);
}

TEST_F(StrikesTest, WhoIsBoltedToTheGroundIsNeitherPulledNorThrown)
{
	IUnit& hero = SpawnHero("Korvex");
	SpawnEnemy("ShieldGenerator", {0, 0, 3});
	hero.State().SetSkillEnergy(100);
	// Asks with the skill's own family and trigger, so a refusal comes from the surroundings and
	// not from a wrong button. The skill is only asked, never used.
	const auto canUse = [&](const char* key) {
		IActiveSkill& skill = Teach(hero, key);
		return skill.IsAvailable(skill.Family(), skill.UseTrigger());
	};
	Pass(0.2f);
	EXPECT_TRUE(canUse("KorvexWebStrike"));
	for (const char* key : {"KorvexWebThrow", "KorvexWebYank", "KorvexAirLaunch"})
		EXPECT_FALSE(canUse(key)) << key;
	// By its place it is about 2.92 away (1.5 aside, 2.5 ahead) against 3 for the generator, so
	// now there is someone nearer who can be moved.
	SpawnDummy({1.5f, 0, 2.5f});
	Pass(0.2f);
	for (const char* key : {"KorvexWebThrow", "KorvexWebYank", "KorvexAirLaunch"})
		EXPECT_TRUE(canUse(key)) << key;
}

TEST_F(StrikesTest, TheSecondWaveMeetsWhoeverHasComeNearAlsoWithoutItsSkill)
{
	IUnit& hero = SpawnHero("VuvaVor");
	IUnit& near = SpawnDummy({0, 0, 3});
	IUnit& late = SpawnDummy({0, 0, 15});
	IActiveSkill& clap = Teach(hero, "VuvaVorAirClap");
	Pass(0.1f);
	clap.Use(ButtonState::None, {});
	// Long enough for the first wave only; late still stands at 15, out of its reach.
	Pass(0.5f);
	EXPECT_THAT(TakeStruck(), ElementsAre(&near));
	// Interrupted between the waves. The second one must come all the same, and must look for its
	// victims anew, since late is moved to 7 beside the hero only after this.
	clap.Interrupt();
	late.Body().Transform().SetPosition(hero.Body().Position() + Vector3(7, 0, 0));
	Pass(0.5f);
	EXPECT_THAT(Struck, UnorderedElementsAre(&near, &late));
}

TEST_F(StrikesTest, APowerStrikeIsForOneAndItsSecondBlowForAllWhoStandThere)
{
	IUnit& hero = SpawnHero("Vurever");
	IUnit& target = SpawnDummy({0, 0, 5});
	IUnit& beside = SpawnDummy({1, 0, 5});
	IUnit& behind = SpawnDummy({0, 0, -1});
	IActiveSkill& strike = Teach(hero, "VureverPowerStrike");
	hero.State().SetSkillEnergy(100);
	Pass(0.1f);
	strike.Use(ButtonState::None, {});
	Pass(0.9f);
	EXPECT_LT(Distance(hero.Body().Position(), target.Body().Position()), 2) << "he dashed";
	// Each alone would also accept an empty list, so the list must be shown to hold something as
	// well.
	EXPECT_THAT(TakeStruck(), AllOf(Not(IsEmpty()), Each(&target)));
	Pass(1.2f);
	EXPECT_THAT(TakeStruck(), AllOf(Contains(&target), Contains(&beside), Not(Contains(&behind))));
	EXPECT_EQ(strike.Status(), SkillStatus::Success);
}

TEST_F(StrikesTest, TheEndOfAMissionTakesAllButThoseWhoAreSparedOneAFrame)
{
	IUnit& hero = SpawnHero("Korvex");
	const Ref<IUnit> first = SpawnEnemy("Thug", {0, 0, 3}), spared = SpawnEnemy("Brute", {2, 0, 3}),
					 second = SpawnEnemy("Thug", {0, 0, 6}), far = SpawnEnemy("Thug", {0, 0, 25});
	// With the largest int as health limit, no ordinary amount of damage would do; the sweep has
	// to kill regardless.
	first->State().InitHealthLimit(std::numeric_limits<int>::max());
	auto model = std::make_shared<KillAllEnemiesSkillModel>();
	model->Key = "Sweep";
	// Counting from the origin of these places, 3 and 6 lie inside the radius and 25 outside. The
	// brute, at about 3.6, is inside too and lives only because its preset is excluded.
	model->KillAreaRadius = 10;
	model->ExcludedUnits.Add(Assets::Current().Get<UnitPreset>("Brute"));
	Pass(0.1f);
	IActiveSkill& sweep = hero.CombatManager().ActiveSkills().Add(model);
	sweep.Use(ButtonState::None, {});
	// A unit may already have been destroyed, so the empty reference is tested first; the other
	// two conditions dereference it.
	const auto areDead = [](const Ref<IUnit>& unit) { return !unit || IsDead(*unit) || unit->Health().CurrentHp() <= 0; };
	// No frame has passed since Use: the first victim falls within the call itself, the second has
	// to wait for a later frame.
	EXPECT_TRUE(areDead(first));
	EXPECT_FALSE(areDead(second));
	Pass(0.1f);
	EXPECT_TRUE(areDead(second));
	EXPECT_FALSE(areDead(spared));
	EXPECT_FALSE(areDead(far));
	EXPECT_EQ(sweep.Status(), SkillStatus::Success);
}

TEST_F(StrikesTest, ItsOwnCameraShowsASkillUntilItEnds)
{
	IUnit& hero = SpawnHero("Ruved");
	SpawnDummy({0, 0, 4});
	IActiveSkill& strike = Teach(hero, "RuvedShadowStrike");
	const SceneObject& camera = *hero.Skin().Transform()->FindChild("SkillCamera");
	// Both ways to end, by interruption and by running out, with one and the same skill, which is
	// why each round begins with Reset.
	for (bool isInterrupted : {true, false})
	{
		Pass(0.1f);
		strike.Reset();
		strike.Use(ButtonState::None, {});
		Pass(0.3f);
		EXPECT_TRUE(camera.IsActive());
		if (isInterrupted)
			strike.Interrupt();
		else
			Pass(4);
		EXPECT_FALSE(camera.IsActive());
	}

	// Broken off after only 0.05 seconds, then watched a little longer, in case a clip that plays
	// on would still switch the camera on.
	strike.Reset();
	strike.Use(ButtonState::None, {});
	Pass(0.05f);
	strike.Interrupt();
	Pass(0.1f);
	EXPECT_FALSE(camera.IsActive()) << "its clip doesn't come so far any more";
}

TEST_F(StrikesTest, ShadowsStrikeOneAfterAnotherInASlowStreetThatAPauseHolds)
{
	IUnit& hero = SpawnHero("Ruved");
	const std::array enemies{&SpawnDummy({0, 0, 4}), &SpawnDummy({0, 0, 7}), &SpawnDummy({0, 0, 10})};
	IActiveSkill& strike = Teach(hero, "RuvedShadowStrike");
	Pass(0.1f);
	const Vector3 start = hero.Body().Position();
	strike.Use(ButtonState::None, {});
	EXPECT_EQ(hero.Body().Position(), start) << "he only looked from there";
	Pass(0.8f);
	EXPECT_NEAR(Time().TimeScale(), 0.15f, 0.01f);

	Get<IPauseService>().RequestPause(KeyOf<StrikesTest>);
	// Taken after the pause is requested, so that any movement in the next three seconds counts as
	// a failure.
	const Vector3 shadow = Scenes::Current().FindObject("ShadowFigure")->Position();
	Pass(3);
	EXPECT_EQ(Scenes::Current().FindObject("ShadowFigure")->Position(), shadow);
	EXPECT_EQ(strike.Status(), SkillStatus::Running);
	EXPECT_THAT(Struck, IsEmpty());
	Get<IPauseService>().ReleasePauseRequest(KeyOf<StrikesTest>);
	Pass(0.1f);
	EXPECT_NEAR(Time().TimeScale(), 0.15f, 0.01f) << "it goes on";

	Pass(3);
	EXPECT_EQ(strike.Status(), SkillStatus::Success);
	EXPECT_EQ(Time().TimeScale(), 1);
	// Exactly one hit for each. The order is left open here, while the losses below must shrink
	// from the nearest to the farthest.
	EXPECT_THAT(TakeStruck(), UnorderedElementsAre(enemies[0], enemies[1], enemies[2]));
	EXPECT_GT(Lost(*enemies[0]), Lost(*enemies[1]));
	EXPECT_GT(Lost(*enemies[1]), Lost(*enemies[2]));
	EXPECT_FALSE(Scenes::Current().FindObject("ShadowFigure"));

	strike.Reset();
	strike.Use(ButtonState::None, {});
	Pass(0.8f);
	strike.Interrupt();
	// Checked before another frame passes: Interrupt itself must give the street its normal speed
	// back.
	EXPECT_EQ(Time().TimeScale(), 1);
	Pass(2);
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_FALSE(Scenes::Current().FindObject("ShadowFigure"));
	EXPECT_THAT(Complaints(), IsEmpty());
}
