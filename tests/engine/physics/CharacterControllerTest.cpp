/*
 * Drives character controllers through small scenes and checks where they end, whether they stand
 * and whom they tell about a hit. Most tests build boxes, let Walk press the character down and
 * along for some frames, and compare the way it made with one worked out from the sizes of things.
 * Those sums rest on the fixture's body, 0.3 in radius with its foot at the object's place, and on
 * the small gap called Skin that stays between it and what it touches.
 */
#include "tests/engine/physics/PhysicsFixture.h"

using namespace rooftop;

namespace {

constexpr float Frame = 1.0f / 60;
constexpr float Skin = 0.01f;

// Walks like the game does: pressed down at full fall speed.
Vector3 Walk(CharacterController& character, const Vector3& velocity, int frames = 60)
{
	// A velocity is per second and 60 frames make one, so {5, 0, 0} should give 5 along x where
	// nothing is in the way. The fall adds half a unit down in each frame. The result is the way
	// from start to end, not the last place.
	const Vector3 start = character.Object().Position();
	for (int i = 0; i < frames; ++i)
		character.Move((velocity + Vector3(0, -30, 0)) * Frame);
	return character.Object().Position() - start;
}

void ExpectNear(const Vector3& actual, const Vector3& expected, float tolerance = 0.02f)
{
	EXPECT_NEAR(actual.x, expected.x, tolerance);
	EXPECT_NEAR(actual.y, expected.y, tolerance);
	EXPECT_NEAR(actual.z, expected.z, tolerance);
}

// Writes down what it meets.
class Bumper : public Component
{
public:
	std::vector<std::string> Hits;
	// Called on the character's own object, while the other one is called on the thing it ran
	// into.
	void WhenCharacterHit(const CharacterHit& hit) override
	{
		Hits.push_back("hits " + hit.Collider->Object().Name());
	}
	void WhenHitByCharacter(CharacterController& character) override
	{
		Hits.push_back("hit by " + character.Object().Name());
	}
	DESCRIBED(Bumper)
};

} // namespace

DESCRIBE_DERIVED(Bumper, Component)

using CharacterTest = PhysicsTest;

TEST_F(CharacterTest, FallsLandsAndRests)
{
	AddFloor();
	CharacterController& hero = AddCharacter({0, 2, 0});
	EXPECT_FALSE(hero.IsGrounded());
	EXPECT_EQ(hero.Move({0, -1, 0}), Vector3(0, -1, 0));
	EXPECT_FALSE(hero.IsGrounded());
	// From a height of 1 it goes down 0.99 of the wanted 5, as the skin stays free.
	ExpectNear(hero.Move({0, -5, 0}), {0, -1 + Skin, 0}, 1e-4f);
	EXPECT_TRUE(hero.IsGrounded());
	const Vector3 rest = hero.Object().Position();
	for (int i = 0; i < 100; ++i)
	{
		// Compared exactly: even a tiny creep would add up while a character stands still.
		const Vector3 moved = hero.Move({0, -0.5f, 0});
		ASSERT_EQ(moved.x, 0);
		ASSERT_EQ(moved.y, 0);
		ASSERT_TRUE(hero.IsGrounded());
	}
	EXPECT_EQ(hero.Object().Position().y, rest.y);
	hero.Move({1, 0, 0});
	EXPECT_TRUE(hero.IsGrounded()) << "also without a press";
	hero.Move({0, 0.5f, 0});
	EXPECT_FALSE(hero.IsGrounded());
}

TEST_F(CharacterTest, LosesTheGroundWithItsSupport)
{
	BoxCollider& lift = AddBox({-1, -1, -1}, {1, 0, 1}, "lift");
	CharacterController& hero = AddCharacter({0, 0.5f, 0});
	hero.Move({0, -1, 0});
	ASSERT_TRUE(hero.IsGrounded());
	// The top sinks from 0 to -0.005, which still counts as ground. At -1 the top is at -0.5, and
	// the hero hangs in the air without having moved.
	lift.Object().SetPosition({0, -0.505f, 0});
	EXPECT_TRUE(hero.IsGrounded()) << "sank a little";
	lift.Object().SetPosition({0, -1, 0});
	EXPECT_FALSE(hero.IsGrounded());

	hero.Move({0, -1, 0});
	ASSERT_TRUE(hero.IsGrounded());
	lift.SetEnabled(false);
	EXPECT_FALSE(hero.IsGrounded());
	lift.SetEnabled(true);
	hero.Move({0, -1, 0});
	ASSERT_TRUE(hero.IsGrounded());
	hero.Object().SetPosition({0, 4, 0});
	EXPECT_FALSE(hero.IsGrounded()) << "it was placed in the air";
}

TEST_F(CharacterTest, SlidesAlongWallsAndStopsInCorners)
{
	AddFloor();
	AddBox({2, 0, -50}, {3, 5, 50}, "wall");
	CharacterController& hero = AddCharacter({0, 0, 0});
	// The wall's face is at 2, so the middle stops a radius and a skin before it, while the way
	// along z stays whole.
	ExpectNear(Walk(hero, {5, 0, 5}), {1.7f - Skin, Skin, 5});

	BoxCollider& other = AddBox({-20, 0, 8}, {20, 5, 9}, "other");
	// It starts from z = 5, and 8 - 0.3 - 5 leaves 2.7 less the skin.
	ExpectNear(Walk(hero, {5, 0, 5}), {0, 0, 2.7f - Skin});
	const Vector3 corner = hero.Object().Position();
	// The push along z changes between 0, 5 and 10, which must neither shake it out of the corner
	// nor drive it deeper.
	for (int i = 0; i < 300; ++i)
		Walk(hero, {5, 0, 5.0f * (i % 3)}, 1);
	ExpectNear(hero.Object().Position(), corner, 1e-3f);

	other.Object().SetRotation(Quaternion::FromEuler({0, 30, 0})); // an acute corner
	hero.Object().SetPosition({0, 0, 0});
	for (int i = 0; i < 5; ++i)
		Walk(hero, {6, 0, 3});
	const Vector3 wedged = hero.Object().Position();
	ExpectNear(Walk(hero, {6, 0, 3}), Vector3::Zero, 1e-3f);
	EXPECT_GT(Physics.CastRay({wedged + Vector3::Up, Vector3::Right}, 1)->Distance, 0.29f);
}

TEST_F(CharacterTest, ClimbsStepsButNotWalls)
{
	AddFloor();
	// Each box begins 0.3 further on and is 0.2 higher, so the last one starts at 4.7 with its top
	// at 2.
	for (int i = 0; i < 10; ++i)
		AddBox({2 + i * 0.3f, 0, -2}, {20, 0.2f * (i + 1), 2}, "step");
	CharacterController& hero = AddCharacter({0, 0, 0});
	float speed = 5;
	// 120 frames at 5 per second are 10 units: the stairs must not cost any speed.
	ExpectNear(Walk(hero, {speed, 0, 0}, 120), {10, 2 + Skin, 0});
	int lost = 0;
	for (int i = 0; i < 120; ++i)
	{
		Walk(hero, {-speed, 0, 0}, 1);
		// The press of 0.5 in each frame is more than a step's 0.2, so the next step down is
		// reached within the same move.
		lost += !hero.IsGrounded();
	}
	EXPECT_EQ(lost, 0) << "down again, always on the ground";
	ExpectNear(hero.Object().Position(), {0, Skin, 0});

	speed = 0.3f; // a sneak
	// Brings it to 1.5, just before the first step. From there it makes only 5 millimetres a
	// frame, which must still be enough to get up.
	Walk(hero, {5, 0, 0}, 18);
	EXPECT_GT(Walk(hero, {speed, 0, 0}, 1200).y, 1.9f);

	AddBox({-3, 0, -2}, {-2, 0.31f, 2}, "too high");
	hero.Object().SetPosition({0, 0, 0});
	ExpectNear(Walk(hero, {-5, 0, 0}), {-1.7f + Skin, Skin, 0});
}

TEST_F(CharacterTest, WalksUpSlopesThatAreFlatEnough)
{
	AddFloor();
	BoxCollider& slope = AddBox({0, -1, -5}, {40, 0, 5}, "slope");
	slope.Object().SetPosition({20, 0, 0});
	slope.Object().SetRotation(Quaternion::FromEuler({0, 0, 30}));
	// Asks for the height of the tilted surface instead of working it out, so that the hero can
	// start just above it.
	const float ground = Physics.CastRay({{24, 20, 0}, {0, -1, 0}}, 50)->Point.y;
	CharacterController& hero = AddCharacter({24, ground + 0.1f, 0});
	Walk(hero, {0, 0, 0}, 2);
	ASSERT_TRUE(hero.IsGrounded());
	const Vector3 moved = Walk(hero, {3, 0, 0});
	EXPECT_NEAR(moved.x, 3, 0.02f) << "as fast as on a plane";
	// The speed along the ground stays 3, so the climb comes on top: 3 * tan(30°) is about 1.73.
	EXPECT_NEAR(moved.y, 3 * std::tan(30 * RadiansPerDegree), 0.03f);
	EXPECT_NEAR(Walk(hero, {-3, 0, 0}).x, -3, 0.02f);
	ExpectNear(Walk(hero, {0, 0, 0}), Vector3::Zero, 1e-4f);

	// The same slope of 30 degrees is now too steep, so pressing down no longer holds the hero in
	// place.
	hero.SlopeLimit = 25;
	EXPECT_LT(Walk(hero, {0, 0, 0}, 5).y, -0.5f) << "slides down";
	EXPECT_FALSE(hero.IsGrounded());
	hero.Object().SetPosition({0, 0, 0});
	EXPECT_LT(Walk(hero, {3, 0, 0}, 300).y, 0.5f);
}

TEST_F(CharacterTest, PassesOnlyWhereItFits)
{
	AddFloor();
	AddBox({2, 1.5f, -5}, {10, 3, 5}, "low ceiling");
	CharacterController& hero = AddCharacter({0, 0, 0});
	ExpectNear(Walk(hero, {5, 0, 0}), {1.7f - Skin, Skin, 0});
	hero.Height = 1.2f;
	// Half of the new height, which keeps the foot at the object's place.
	hero.Center = Vector3(0, 0.6f, 0);
	ExpectNear(Walk(hero, {5, 0, 0}), {5, 0, 0});
	// Between 1.2 of body and 1.5 of room are 0.3. One skin is already used up below the foot and
	// another stays above the head, so 0.28 is left.
	ExpectNear(hero.Move({0, 5, 0}), {0, 0.3f - 2 * Skin, 0}, 1e-3f);
}

TEST_F(CharacterTest, TellsWhatItHits)
{
	AddFloor().Object().Add<Bumper>();
	auto& wall = AddBox({1, 0, -5}, {2, 3, 5}, "wall").Object().Add<Bumper>();
	CharacterController& hero = AddCharacter({0, 0, 0});
	auto& own = hero.Object().Add<Bumper>();
	// Goes right and down at once, so that one move meets both the wall and the floor.
	hero.Move({2, -0.5f, 0});
	EXPECT_THAT(own.Hits, testing::UnorderedElementsAre("hits wall", "hits floor"));
	EXPECT_THAT(wall.Hits, testing::ElementsAre("hit by hero"));
}

TEST_F(CharacterTest, MeetsOthersUnlessTheyAreIgnored)
{
	AddFloor();
	CharacterController& hero = AddCharacter({0, 0, 0});
	CharacterController& enemy = AddCharacter({2, 0, 0}, "enemy");
	enemy.Object().SetLayer(Names.Find("Enemy"));
	auto passes = [&] {
		// Starts anew each time, so an earlier try has no influence. The enemy stands at 2, so
		// getting beyond 4 means having walked through it.
		hero.Object().SetPosition({0, 0, 0});
		return Walk(hero, {5, 0, 0}).x > 4;
	};
	EXPECT_FALSE(passes());
	enemy.DetectsCollisions = false;
	EXPECT_TRUE(passes());
	enemy.DetectsCollisions = true;
	hero.Ignore(enemy);
	EXPECT_TRUE(passes());
	hero.Ignore(enemy, false);
	EXPECT_FALSE(passes());
	Physics.IgnoreLayers(Layer::Default, Names.Find("Enemy"));
	EXPECT_TRUE(passes());
	// Names the layers the other way round on purpose: the pair counts, not its order.
	Physics.IgnoreLayers(Names.Find("Enemy"), Layer::Default, false);
	EXPECT_FALSE(passes());
	enemy.IsTrigger = true;
	EXPECT_TRUE(passes());
}

TEST_F(CharacterTest, IsPushedOutOfWhatCameTooClose)
{
	AddFloor();
	CharacterController& hero = AddCharacter({0, 0, 0});
	BoxCollider& car = AddBox({-6, 0.1f, -1}, {-2, 1.5f, 1}, "car");
	for (int i = 0; i < 60; ++i)
	{
		car.Object().SetPosition(car.Object().Position() + Vector3(0.1f, 0, 0));
		Walk(hero, Vector3::Zero, 1);
	}
	// The car's front goes from -2 to 4 in 60 steps of 0.1, and the hero ends a radius and a skin
	// ahead of it.
	ExpectNear(hero.Object().Position(), {4.3f + Skin, Skin, 0});

	hero.EnableOverlapRecovery = false;
	// The car now reaches from 2 to 6, with the hero inside at about 4.3.
	car.Object().SetPosition({4, 0.8f, 0});
	EXPECT_NEAR(Walk(hero, Vector3::Zero).x, 0, 1e-3f);
	EXPECT_GT(Walk(hero, {5, 0, 0}).x, 4) << "it can always leave";
}
