/*
 * Walks heroes, thugs and passers-by through a street and checks where their feet end up, which
 * attributes they carry and which signals they send. The fixture spawns the hero before a test
 * body begins; a body then moves units with Run or sets them down with SetPosition. After such a
 * placing, Pass gives the physics time to settle, since the checks read the position that the
 * simulation arrived at.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/movement/IMovementState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "tests/game/units/UnitWorld.h"

// How units walk through content/city/Street.json.

using namespace rooftop;

namespace {

struct WalkingTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	// Bound to the hero's own state, so it has to be declared after Hero: members are initialised
	// in the order of their declaration.
	const IUnitAttributesState& Attributes = Hero.State().Attributes();

	// The wall tests rely on this attribute: a hero who is pushed into a wall is expected to slide
	// along it or down it.
	WalkingTest() { Hero.State().Attributes().TryApply(UnitAttribute::WallRunningDisabled); }

	Vector3 Place() const { return Hero.Body().Position(); }
};

} // namespace

TEST_F(WalkingTest, AHeroRunsUpKerbsAndAlongWalls)
{
	// This first second brings him up to speed, so that the half second measured below holds
	// steady running only: 0.5 * 9.375 is about 4.69 metres.
	Run(Hero, {0, 1}, 1);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Moving));
	const float before = Place().z;
	Run(Hero, {0, 1}, 0.5f);
	EXPECT_NEAR(Place().z - before, 0.5f * 9.375f, 0.2f) << "metres a second, for a run speed of 6";
	Pass(0.3f);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Moving));

	Run(Hero, {0, -1}, 1);
	Run(Hero, {1, 0}, 1.2f);
	EXPECT_NEAR(Place().y, 0.16f, 0.02f) << "up the kerb";
	const Vector3 wall = Place();
	// Pushing diagonally into the wall must cost him only the x part of the movement; the z part
	// still carries him more than a metre.
	Run(Hero, {0.7f, 0.7f}, 0.5f);
	EXPECT_NEAR(Place().x, wall.x, 0.05f);
	EXPECT_GT(Place().z, wall.z + 1);
}

TEST_F(WalkingTest, AHeroFallsFromATerraceAndLands)
{
	int landings = 0;
	// Subscribed before he settles on the terrace, so the single landing expected at the end also
	// proves that this small drop sends no signal.
	const Subscription landed = Hero.Events().Subscribe<UnitLandedSignal>([&] { ++landings; });
	Hero.Body().Transform().SetPosition({8, 1.78f, -7});
	Pass(0.2f);
	EXPECT_TRUE(Hero.Body().IsGrounded());

	Run(Hero, {-1, 0}, 0.4f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Falling));
	EXPECT_FALSE(Hero.State().IsOnGround());
	const Vector3 start = Hero.Body().StartFallingPosition();
	EXPECT_NEAR(start.y, 1.7f, 0.6f);
	// Another attribute in mid-air must not make the body take a new starting point for the fall.
	Hero.State().Attributes().TryApply(UnitAttribute::InBattle);
	EXPECT_EQ(Hero.Body().StartFallingPosition(), start) << "whatever happens on the way";
	Pass(1);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_NEAR(Place().y, 0.16f, 0.02f);
	EXPECT_EQ(landings, 1);

	Hero.Body().Transform().SetPosition({0, 8, -30});
	// The short steps stop the loop near the beginning of the landing, while the attribute still
	// keeps him from moving.
	while (!Attributes.Has(UnitAttribute::Landing))
		Pass(0.02f);
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Landing)) << "from so high it takes a moment";
	EXPECT_FALSE(Hero.CanMove());
	Pass(1.5f);
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Moving));
}

TEST_F(WalkingTest, AThugWalksAlongTheSameStreet)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	Run(thug, {1, 0}, 2);
	EXPECT_NEAR(thug.Body().Position().y, 0.15f, 0.02f) << "up the kerb";
	Run(thug, {1, 0}, 3);
	EXPECT_LT(thug.Body().Position().x, 8) << "no wall lets him through";
}

TEST_F(WalkingTest, StairsAreNoFall)
{
	// The list is built before the first round, so the thug already stands in the street while the
	// hero climbs.
	for (IUnit* unit : {&Hero, &SpawnEnemy("Thug", {0, 0, 3})})
	{
		SCOPED_TRACE(NameOf(unit->Team()));
		SceneObject& body = unit->Body().Transform();
		body.SetPosition({9.5f, 0.17f, -15.2f});
		Pass(0.2f);
		std::vector<std::string> states;
		// Subscribed after the body has settled, so that only state changes on the stairs
		// themselves are collected.
		const Subscription entered = unit->Events().Subscribe<MovementStateStartedSignal>(
			[&](const MovementStateStartedSignal& signal) { states.emplace_back(KindName(*signal.MovementState)); });
		Run(*unit, {0, 1}, 1);
		EXPECT_NEAR(body.Position().y, 1.75f, 0.02f) << "up to the terrace";
		Run(*unit, {0, -1}, 1.5f);
		EXPECT_NEAR(body.Position().y, 0.15f, 0.02f) << "and down again";
		EXPECT_THAT(states, testing::IsEmpty());
		body.SetPosition({0, 0.02f, -35}); // out of the way
	}
}

TEST_F(WalkingTest, AWallIsNoGround)
{
	Hero.Body().Transform().SetPosition({7.4f, 16, 20});
	Hero.Body().SetForward(Vector3::Right);
	float lowest = 16;
	// Every step of 0.01 s must bring him lower, so sticking to the wall even once ends the test.
	// The height limit ends the loop if no landing is reported.
	while (!Attributes.Has(UnitAttribute::Landing) && lowest > 0.2f)
	{
		Hero.State().SetStickDirection({1, 0});
		Run(Hero, {1, 0}, 0.01f);
		ASSERT_LT(Place().y, lowest) << "he slides down along it";
		lowest = Place().y;
	}
	EXPECT_GT(Place().x, 7.4f);
	EXPECT_LT(lowest, 1.5f) << "and lands where the ground is";
}

TEST_F(WalkingTest, WhoLosesHisGroundFalls)
{
	SceneObject& crate = Scenes::Current().Create("Crate");
	crate.SetLayer(Layers::Current().Find("Environment"));
	crate.SetPosition({0, 1.5f, -20});
	// The box is 1 high around y = 1.5, so its top is at 2, the height at which all three are
	// expected to stand.
	crate.Add<BoxCollider>().Size = Vector3(4, 1, 4);
	IUnit& thug = SpawnEnemy("Thug", {1, 2, 10});
	IUnit& passerby = SpawnNeutral("Passerby", {1, 2, 11});
	Hero.Body().Transform().SetPosition({-1, 2.02f, -20});
	Pass(2);
	for (const IUnit* unit : {&Hero, &thug, &passerby})
		EXPECT_NEAR(unit->Body().Position().y, 2, 0.02f);
	crate.Destroy();
	Pass(1);
	// Read one second after the crate is gone, while the thug is still down; the three seconds
	// that follow let him get up.
	EXPECT_TRUE(thug.State().Attributes().Has(UnitAttribute::Laying));
	for (const IUnit* unit : {&Hero, &thug, &passerby})
		EXPECT_NEAR(unit->Body().Position().y, 0, 0.02f);
	Pass(3);
	for (const IUnit* unit : {&Hero, &thug, &passerby})
		EXPECT_EQ(unit->Movement().CurrentMoveTactic(), "GroundedMovementState");
}

// A phone that is busy makes long steps.
TEST_F(WalkingTest, NobodyStaysOnSomebodysHead)
{
	const IUnit& brute = SpawnEnemy("Brute", {0, 0, 2});
	// Once exactly above the middle, where no side is nearer than another, and once a little off
	// it.
	for (float aside : {0.0f, 0.3f})
	{
		Hero.Body().Transform().SetPosition(brute.Body().Position() + Vector3{aside, 3, 0});
		Pass(2);
		EXPECT_LT(Place().y, 0.2f) << aside;
	}
}

TEST_F(WalkingTest, NoWallLetsAnybodyThroughHoweverLongAFrameIs)
{
	for (IUnit* unit : {&Hero, &SpawnEnemy("Thug", {0, 0, 3}), &SpawnNeutral("Passerby", {0, 0, 6})})
	{
		SCOPED_TRACE(NameOf(unit->Team()));
		Run(*unit, {1, 0}, 0.3f);
		for (int frame = 0; frame < 40; ++frame)
		{
			// The move is given anew before each frame. Forty frames of 0.2 s make 8 seconds of
			// pushing, and x between 7 and 8 shows that the unit reached the wall and stayed in
			// front of it.
			unit->Movement().Move({1, 0}, true);
			Game.Engine.Frames(1, 0.2f);
		}
		EXPECT_GT(unit->Body().Position().x, 7);
		EXPECT_LT(unit->Body().Position().x, 8);
	}
}
