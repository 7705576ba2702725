/*
 * Moves a character controller through the street and sends rays and volumes into it, comparing
 * the results with measured positions. The fixture puts the hero on the road and lets him settle,
 * and Run then drives him frame by frame with a simple gravity of its own. Each Run goes on from
 * where the last one ended, so the steps inside a test depend on their order. The final test
 * repeats such moves and searches while counting allocations.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "tests/Allocations.h"
#include "tests/game/TestStreet.h"

// A walk through content/city/Street.json, which shows how the game uses physics.

using namespace rooftop;

namespace {

constexpr float Frame = 1.0f / 60;

struct StreetTest : TestStreet
{
	// The type is written with its namespace because the member has the same name and hides it
	// inside the struct.
	rooftop::Physics& Physics = rooftop::Physics::Current();
	CharacterController* Hero = nullptr;
	// Metres a second downwards. It is kept from one Run to the next, so a fall can go on across
	// calls.
	float FallSpeed = 0;

	StreetTest()
	{
		SceneObject& hero = World.Create("Hero");
		hero.SetLayer(Layers::Current().Find("Player"));
		hero.SetPosition({0, 0.01f, -30});
		Hero = &hero.Add<CharacterController>();
		Hero->Center = Vector3(0, 0.9f, 0);
		Hero->Height = 1.8f;
		Hero->Radius = 0.3f;
		// He starts 1 cm above the ground. These few frames set him down, so the tests begin with
		// IsGrounded true.
		Run({0, 0, 0}, 0.1f);
	}

	const Vector3& Place() const { return Hero->Object().Position(); }

	// Metres a second, for so many seconds. On the ground it is pressed down, in the air it falls faster and
	// faster.
	void Run(const Vector3& velocity, float seconds)
	{
		for (float time = 0; time < seconds; time += Frame)
		{
			// Pressing with 30 m/s is 0.5 m a frame, which keeps him on the ground when it drops a
			// little, as on stairs. In the air the speed grows by 9.81 / 60, about 0.16 m/s a
			// frame.
			FallSpeed = Hero->IsGrounded() ? 30 : std::min(FallSpeed + 9.81f * Frame, 30.0f);
			Hero->Move((velocity - Vector3(0, FallSpeed, 0)) * Frame);
			// IsGrounded is asked again because Move may have changed it. Without the reset, a
			// step over an edge would go on falling at 30 m/s instead of starting from rest.
			if (!Hero->IsGrounded() && FallSpeed == 30)
				FallSpeed = 0; // just left the ground
			Engine.Frames(1);
		}
	}

	std::string Ground()
	{
		// The ray starts 1 m above his feet, inside his own capsule, so his layer is left out.
		// With a length of 1.5 it reaches 0.5 m below his feet.
		const LayerMask others = ~LayerMask(Hero->Object().Layer());
		const auto hit = Physics.CastRay({Place() + Vector3::Up, {0, -1, 0}}, 1.5f, others);
		return hit ? hit->Collider->Object().Name() : "nothing";
	}
};

} // namespace

TEST_F(StreetTest, CanBeWalked)
{
	EXPECT_EQ(Ground(), "Road");
	Run({6, 0, 0}, 1);
	EXPECT_EQ(Ground(), "PavementEast") << "up the kerb";
	EXPECT_NEAR(Place().y, 0.16f, 0.01f);

	// Without the wall he would get to x = 18. He slides along it and keeps his speed in z: -30 +
	// 4 * 3 = -18.
	Run({4, 0, 4}, 3);
	EXPECT_NEAR(Place().x, 7.69f, 0.01f) << "along the Workshop's wall";
	EXPECT_NEAR(Place().z, -18, 0.5f);

	Run({0, 0, 4}, 0.7f);
	Run({2, 0, 0}, 0.8f);
	Run({0, 0, 4}, 2);
	EXPECT_EQ(Ground(), "Terrace") << "up the Stairs";
	EXPECT_NEAR(Place().y, 1.76f, 0.01f);

	Run({-4, 0, 0}, 0.4f);
	EXPECT_FALSE(Hero->IsGrounded()) << "over the edge";
	Run({0, 0, 0}, 1);
	EXPECT_TRUE(Hero->IsGrounded());
	EXPECT_NEAR(Place().y, 0.16f, 0.01f);

	// 10 m/s for 10 s would be 100 m, far more than the street has, so the Barrier decides where
	// he stops.
	Run({0, 0, -10}, 10);
	EXPECT_NEAR(Place().z, -39.69f, 0.01f) << "the Barrier ends the street";
}

TEST_F(StreetTest, LetsTheHeroBePushedAndPassDecor)
{
	SceneObject& car = World.Create("Car");
	car.SetLayer(Layers::Current().Find("Car"));
	car.Add<BoxCollider>().Size = Vector3(2, 1.5f, 4);
	car.SetPosition({0, 0.9f, -36});
	for (int i = 0; i < 60; ++i)
	{
		car.SetPosition(car.Position() + Vector3(0, 0, 0.1f));
		// Half a frame makes the loop in Run go round exactly once, so car and hero take turns,
		// one frame each.
		Run(Vector3::Zero, Frame / 2);
	}
	// The car's middle has gone from -36 to -30 and its front is 2 m ahead, at -28. Add the hero's
	// radius of 0.3 and a gap of 0.01.
	EXPECT_NEAR(Place().z, -27.69f, 0.01f);

	const Layer player = Layers::Current().Find("Player");
	const Layer decor = Layers::Current().Find("EnvironmentDecor");
	Hero->Object().SetPosition({-7.25f, 0.16f, 5});
	Run({0, 0, 4}, 1);
	EXPECT_NEAR(Place().z, 7.69f, 0.01f) << "the Bench";
	Physics.IgnoreLayers(player, decor);
	// From 7.69 he gets 4 m further, to about 11.69, now that the two layers ignore each other.
	Run({0, 0, 4}, 1);
	EXPECT_GT(Place().z, 11);
}

TEST_F(StreetTest, AnswersWhatIsThere)
{
	const Layers& layers = Layers::Current();
	const LayerMask walls = layers.Mask({"Environment", "stage"});
	const auto wall = Physics.CastRay({{0, 1, -8}, {-1, 0, 0}}, 20, walls);
	EXPECT_EQ(wall->Collider->Object().Path(), "Houses/Cinema");
	EXPECT_FLOAT_EQ(wall->Distance, 8);
	const auto glass = Physics.CastRay({{0, 1, 20}, {1, 0, 0}}, 20, walls);
	EXPECT_EQ(glass->Collider->Object().Tag(), ObjectTag("Unwalkable"));

	// Distance is how far the volume travels, not how far its middle is from the surface: the
	// sphere's middle stops at 8 - 4.3 = 3.7.
	const auto ledge = Physics.Cast(Volume::Sphere(Vector3(-7.5f, 8, -8), 0.4), {0, -1, 0}, 20, walls);
	EXPECT_EQ(ledge->Collider->Object().Name(), "Ledge");
	EXPECT_FLOAT_EQ(ledge->Distance, 4.3f);

	// The two points are the middles of the round ends, so the capsule's lowest point is at 29.5
	// and comes to rest at 29.5 - 23.5 = 6.
	const Volume hero = Volume::Capsule(Vector3(-14, 30, -30), Vector3(-14, 31, -30), 0.5);
	const auto roof = Physics.Cast(hero, {0, -1, 0}, 40, walls);
	EXPECT_EQ(roof->Collider->Object().Name(), "Bakery");
	EXPECT_FLOAT_EQ(roof->Distance, 23.5f);

	std::array<Collider*, 10> found;
	const Volume crate = Volume::Box(Vector3(0, -2, 40), {2, 1, 2}, Quaternion::Identity);
	const auto wet = Physics.FindIn(found, crate, layers.Mask({"AreaCollider"}));
	ASSERT_EQ(wet.size(), 1u);
	EXPECT_EQ(wet[0]->Object().Name(), "Water");
}

TEST_F(StreetTest, CostsNoMemoryToMoveAndSearch)
{
	// A first walk before the counting starts, so that what is set up once does not count. The
	// result of the first CountAllocations is dropped, and the second must find nothing new.
	Run({1, 0, 3}, 2);
	std::array<CastHit, 8> hits;
	std::array<Collider*, 8> found;
	CountAllocations();
	Run({-2, 0, 3}, 2);
	Physics.CastRay(hits, {Place() + Vector3::Up, {1, 0, 1}}, 100);
	Physics.Cast(hits, Volume::Sphere(Place(), 3), {1, 0, 1}, 100);
	Physics.FindIn(found, Volume::Sphere(Place(), 30));
	EXPECT_EQ(CountAllocations(), 0);
}
