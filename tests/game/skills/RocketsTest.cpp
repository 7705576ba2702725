/*
 * Tests attacks that fall on their targets: rockets fired by taps, a rain, a barrage and a beast's
 * jump, and with them the finder that chooses targets. The fixture collects whoever is hit in
 * Struck, and most tests count or search that list after enough time has passed for everything to
 * land. Use empties the list first, so a count belongs to one use. Marks on the ground are found
 * by name in the scene, to see that they appear and are cleared away again.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/combat/IWeaponsManager.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/ranged/RocketSkills.h"
#include "game/skills/search/TargetFinder.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/city/ParkedCar.h"
#include "tests/game/skills/AimedWeb.h"
#include "tests/game/skills/StruckUnits.h"

#include <set>

using namespace rooftop;
using testing::IsEmpty;

namespace {

// What comes down from above.
struct RocketsTest : StruckUnits
{
	IUnit& Hero = SpawnHero("Vurever");

	// Emptying Struck ties the hits that follow to this use, and refilling the energy lets a test
	// use the same skill repeatedly.
	void Use(IActiveSkill& skill)
	{
		Struck.clear();
		Hero.State().SetSkillEnergy(100);
		skill.Use(ButtonState::Tap, {});
	}

	// With its AI off the enemy neither walks nor attacks by itself, so the places and hits in a
	// test come from the skill alone. It's turned towards the hero because its skills are aimed at
	// him.
	IUnit& SpawnStill(std::string_view kind, const Vector3& place)
	{
		IUnit& enemy = SpawnEnemy(kind, place);
		enemy.EnemyController()->SetEnableAI(false);
		enemy.Body().SetForward(Hero.Body().Position() - enemy.Body().Position());
		Pass(0.1f);
		return enemy;
	}

	void Finish(const IActiveSkill& skill)
	{
		// At most 100 steps of 0.1 s, or 10 s. A skill that never ends makes the checks after it
		// fail instead of hanging the run.
		for (int i = 0; i < 100 && skill.Status() == SkillStatus::Running; ++i)
			Pass(0.1f);
	}

	// Both halves are sent, since a release alone isn't a tap. The answers are dropped; tests
	// judge by the hits.
	static void Tap(IActiveSkill& skill)
	{
		skill.TryContinue(ButtonState::Press);
		skill.TryContinue(ButtonState::Release);
	}
};

} // namespace

TEST_F(RocketsTest, EachTapIsOneMoreShotUpToThree)
{
	IUnit& thug = SpawnDummy({0, 0, 6});
	IActiveSkill& rockets = Teach(Hero, "VureverRockets");
	Pass(0.2f);
	// Use fires the first rocket itself, so no taps give 1 hit and one tap gives 2. Five taps give
	// 1 + 3 = 4: the last two are over the limit and do nothing.
	for (const auto& [taps, hits] : {std::pair(0, 1), std::pair(1, 2), std::pair(5, 4)})
	{
		SCOPED_TRACE(taps);
		Use(rockets);
		EXPECT_FALSE(rockets.TryContinue(ButtonState::Release)) << "of the tap that began it";
		for (int i = 0; i < taps; ++i)
			Tap(rockets);
		Finish(rockets);
		// The skill can be over while its rockets still fly, so the hits are counted only after
		// these 3 s.
		Pass(3);
		EXPECT_EQ(std::ranges::count(Struck, &thug), hits);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RocketsTest, TheyAlsoHitWhoeverStandsBesideTheirTarget)
{
	IUnit& thug = SpawnDummy({0, 0, 5});
	// About 1.6 from the target and caught by the blast, while the next dummy is about 5.7 away
	// and keeps full health. The comparison uses sets, because order and repeated hits don't
	// matter here.
	IUnit& beside = SpawnDummy({1.2f, 0, 6});
	IUnit& far = SpawnDummy({4, 0, 9});
	IActiveSkill& rockets = Teach(Hero, "VureverRockets");
	Pass(0.2f);
	Use(rockets);
	Pass(2);
	EXPECT_EQ(std::set<IUnit*>(Struck.begin(), Struck.end()), (std::set<IUnit*>{&thug, &beside}));
	EXPECT_EQ(far.Health().Normalize(), 1);
}

TEST_F(RocketsTest, InAChaseTheyAreForTheCar)
{
	IUnit& thug = SpawnDummy({0, 0, 6});
	ParkedCar& car = Park(Hero.Body().Position() + Vector3(3, 0, 20));
	car.Object().Add<WebHandle>(&Game.Engine.Services());
	AimedWeb web;
	web.Point.Handle = *car.Handle();
	auto& cars = Get<IMissionCarsRepository>();
	cars.Add(car, true);
	Hero.State().SetSkillEnergy(100);
	const auto model = Assets::Current().Get<RocketShootSkillModel>("VureverRockets");
	// Built by hand and not taught, so that the test can pass in its own web aim and car list.
	// Model and web are declared earlier and therefore outlive the skill.
	RocketShootSkill rockets(Hero, *model, Get<IConfigProviderService>(), web, cars);
	rockets.SetEnabled(true);
	const int health = car.Status().Health.Value();
	ASSERT_TRUE(rockets.IsAvailable("Skill", ButtonState::Tap));
	rockets.Use(ButtonState::Tap, {});
	Tap(rockets);
	Pass(0.3f);
	// Asking while the skill runs gives no, and it mustn't disturb the target already chosen: the
	// shot of the use and that of the tap still reach the car, which loses 2.
	EXPECT_FALSE(rockets.IsAvailable("Skill", ButtonState::Tap)) << "and what it is for stays as it is";
	Pass(0.5f);
	EXPECT_EQ(car.Status().Health.Value(), health - 2);
	Pass(1);

	ASSERT_TRUE(rockets.IsAvailable("Skill", ButtonState::Tap));
	Hero.State().SetSkillEnergy(100);
	rockets.Use(ButtonState::Tap, {});
	// The target vanishes after the launch. The skill must still end in Success without
	// complaints, and the rocket mustn't turn to the dummy standing 6 ahead.
	car.Object().Destroy();
	Pass(3);
	EXPECT_EQ(rockets.Status(), SkillStatus::Success);
	EXPECT_THAT(Complaints(), IsEmpty());
	EXPECT_EQ(thug.Health().Normalize(), 1) << "it was for nobody";
}

TEST_F(RocketsTest, ARainComesDownAroundSomebody)
{
	IUnit& thug = SpawnDummy({0, 0, 6});
	IActiveSkill& rain = Teach(Hero, "VureverRocketRain");
	Pass(0.2f);
	Use(rain);
	Finish(rain);
	Pass(3);
	EXPECT_GE(std::ranges::count(Struck, &thug), 2);
	// With nobody left to aim at, the rain still runs to its end and strikes no one, the hero
	// included.
	thug.Body().Destroy();
	Pass(0.1f);
	Use(rain);
	Finish(rain);
	Pass(4);
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RocketsTest, ABarrageRisesAndComesDownWhereItsMarksAre)
{
	IUnit& gunner = SpawnStill("DazuGunner", {0, 0, 9});
	IActiveSkill& barrage = Teach(gunner, "DazuBarrage");
	ASSERT_TRUE(barrage.IsAvailable("Attack", ButtonState::None));
	const Vector3 place = Hero.Body().Position();
	barrage.Use(ButtonState::None, {});
	float highest = 0;
	bool wasMarked = false;
	// Four seconds in single frames, because the rockets and marks exist for only part of that
	// time and a long step would miss the highest point. Height is measured from the hero's feet
	// position, and a mark counts if it lies within 1.6 of him.
	for (int frame = 0; frame < 240; ++frame)
	{
		Pass(1.0f / 60);
		if (const SceneObject* rocket = Scenes::Current().FindObject("Rocket"))
			highest = std::max(highest, rocket->Position().y - place.y);
		if (const SceneObject* mark = Scenes::Current().FindObject("LandIndicator"))
			wasMarked |= Distance(mark->Position(), place) < 1.6f;
	}
	EXPECT_GT(highest, 4);
	EXPECT_TRUE(wasMarked);
	EXPECT_THAT(Struck, testing::Contains(&Hero));
	EXPECT_FALSE(Scenes::Current().FindObject("LandIndicator"));

	Struck.clear();
	barrage.Use(ButtonState::None, {});
	Pass(1);
	// One second in, the hero steps 4 aside. The barrage keeps to the place chosen before and hits
	// nothing.
	Hero.Body().Transform().SetPosition(place + Vector3(4, 0, 0));
	Pass(3);
	EXPECT_THAT(Struck, IsEmpty()) << "who gets away isn't hit";
	// The barrage depends on the weapon in hand: once that is dropped, the skill is no longer
	// available.
	gunner.Weapons().DropCurrentWeapon(false, Vector3::Zero, false);
	EXPECT_FALSE(barrage.IsAvailable("Attack", ButtonState::None));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RocketsTest, ABeastComesDownOnWhomeverItMeant)
{
	IUnit& beast = SpawnStill("PortalBeast", {0, 0, 8});
	IActiveSkill& jump = Teach(beast, "BeastJump");
	jump.Use(ButtonState::None, {});
	Pass(1.2f);
	EXPECT_GT(beast.Body().Position().y, 4);
	EXPECT_TRUE(Scenes::Current().FindObject("JumpMark(Clone)"));
	Finish(jump);
	EXPECT_EQ(jump.Status(), SkillStatus::Success);
	EXPECT_THAT(Struck, testing::Contains(&Hero));
	// He started 8 away, so being within 5 and back on the floor shows that he crossed over and
	// landed.
	EXPECT_LT(Distance(beast.Body().Position(), Hero.Body().Position()), 5);
	EXPECT_LT(beast.Body().Position().y, 0.2f);
	EXPECT_FALSE(Scenes::Current().FindObject("JumpMark(Clone)"));

	Pass(3);
	jump.Use(ButtonState::None, {});
	Pass(1.2f);
	// Lifts the hero by 3 and looks after only 0.05 s, while he is still up. The mark follows his
	// place but not his height.
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 3, 0));
	Pass(0.05f);
	EXPECT_LT(Scenes::Current().FindObject("JumpMark(Clone)")->Position().y, 0.2f) << "on the floor, also while he jumps";
	// Interrupting ends the invulnerability at once but leaves the jump's mark in place. It
	// disappears when the beast itself is destroyed.
	jump.Interrupt();
	EXPECT_FALSE(beast.State().Attributes().Has(UnitAttribute::Invulnerable));
	Pass(0.2f);
	EXPECT_TRUE(Scenes::Current().FindObject("JumpMark(Clone)")) << "it flies on";
	beast.Body().Destroy();
	Pass(0.1f);
	EXPECT_FALSE(Scenes::Current().FindObject("JumpMark(Clone)"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RocketsTest, AFinderPrefersWhoeverIsAhead)
{
	IUnit& behind = SpawnStill("Thug", {0, 0, -2});
	TargetFinder finder(Hero, {.ForwardRange = {5, 0}});
	EXPECT_EQ(finder.Target(), &behind);
	EXPECT_EQ(TargetFinder(Hero, {.ForwardRange = {0, 5}, .ForwardOnly = true}).Find(), nullptr);
	IUnit& ahead = SpawnStill("Thug", {0, 0, 4});
	// Target keeps the one it found earlier although a better one has appeared, while Find
	// searches afresh and returns the one ahead.
	EXPECT_EQ(finder.Target(), &behind) << "he stays with him";
	EXPECT_EQ(finder.Find(), &ahead);
	const std::array<Ref<IUnit>, 2> both{behind, ahead};
	EXPECT_EQ(SelectTargetsOnDistance(both, {5, 6}).size(), 2u);
	EXPECT_THAT(SelectTargetsOnDistance(both, {7, 9}), IsEmpty());
	// The two searches differ only in StageRange: -1 to 1 takes in the one straight ahead, 1 to 9
	// leaves him out.
	EXPECT_EQ(TargetFinder(Hero, {.ForwardRange = {0, 5}, .StageRange = {-1, 1}}).Find(), &ahead);
	EXPECT_EQ(TargetFinder(Hero, {.ForwardRange = {0, 5}, .StageRange = {1, 9}}).Find(), nullptr);
}
