/*
 * Lets rigid bodies fall, rest, spin, push and collide, and compares them with values from simple
 * mechanics. A step lasts 0.02 seconds, so 50 steps are one second in all the sums below. Many
 * tests first run steps until a body has come to rest and then change something around it, because
 * a resting body has to notice that as well. The last test runs the same heap twice and wants
 * equal results to the last bit.
 */
#include "tests/Allocations.h"
#include "tests/engine/physics/PhysicsFixture.h"

using namespace rooftop;

namespace {

struct RigidbodyTest : PhysicsTest
{
	Rigidbody& AddCrate(const Vector3& center, const std::string& name = "crate")
	{
		const Vector3 half = {0.5f, 0.5f, 0.5f};
		return AddBox(center - half, center + half, name).Object().Add<Rigidbody>();
	}
};

} // namespace

TEST_F(RigidbodyTest, FallsAndRestsOnTheGround)
{
	AddFloor();
	Rigidbody& crate = AddCrate({0, 4, 0});
	RunSteps(25);
	// 25 steps are half a second: the speed is 4.9, and the way 9.81 / 2 * 0.25, about 1.23.
	EXPECT_NEAR(crate.Velocity().y, -9.81f * 0.5f, 0.1f);
	EXPECT_NEAR(crate.Object().Position().y, 4 - 9.81f * 0.125f, 0.15f);
	RunSteps(300);
	EXPECT_NEAR(crate.Object().Position().y, 0.5f, 0.005f);
	EXPECT_NEAR(crate.Velocity().Length(), 0, 1e-3f);
	// The result is dropped: this call only sets the count back, so that the next one tells what
	// ten steps at rest have allocated.
	CountAllocations();
	RunSteps(10);
	EXPECT_EQ(CountAllocations(), 0);

	auto& ball = AddSphere({5, 2, 0}, 0.5f).Object().Add<Rigidbody>();
	SceneObject& bottle = World.Create("bottle");
	bottle.SetPosition({-5, 3, 0});
	bottle.Add<CapsuleCollider>();
	bottle.Add<Rigidbody>();
	RunSteps(200);
	EXPECT_NEAR(ball.Object().Position().y, 0.5f, 0.005f);
	EXPECT_GT(bottle.Position().y, 0.49f);
}

TEST_F(RigidbodyTest, WakesWhenItsSupportGoes)
{
	BoxCollider& floor = AddFloor();
	Rigidbody& crate = AddCrate({0, 0.5f, 0});
	RunSteps(300);
	// The floor is 1 thick, so its top is now at -2 and the crate should rest at -1.5.
	floor.Object().SetPosition({0, -2.5f, 0});
	RunSteps(100);
	EXPECT_NEAR(crate.Object().Position().y, -1.5f, 0.01f);
	RunSteps(300);
	// The floor stays where it is and only changes its layer, which must wake the crate just like
	// a move does.
	Physics.IgnoreLayers(Layer::Default, Names.Find("Stage"));
	floor.Object().SetLayer(Names.Find("Stage"));
	RunSteps(30);
	EXPECT_LT(crate.Object().Position().y, -2);
	Physics.IgnoreLayers(Layer::Default, Names.Find("Stage"), false);
	crate.Object().SetPosition({0, -1.5f, 0});
	crate.SetVelocity(Vector3::Zero);
	RunSteps(300);
	EXPECT_NEAR(crate.Object().Position().y, -1.5f, 0.01f);
	floor.Object().Destroy();
	RunSteps(50);
	EXPECT_LT(crate.Object().Position().y, -3);
}

TEST_F(RigidbodyTest, FallsWhenTheCrateBelowGoes)
{
	struct Case
	{
		// Tells in a failure which way of going it was.
		const char* Way;
		void (*Go)(Rigidbody& crate);
		// Whether the lower crate is kinematic until Go lets it loose.
		bool IsHeld = false;
	};
	const Case cases[] = {
		{"carried away", [](Rigidbody& crate) { crate.Object().SetPosition({9, 0.5f, 0}); }},
		{"taken from the scene", [](Rigidbody& crate) { crate.Object().SetActive(false); }},
		{"shot away", [](Rigidbody& crate) { crate.SetVelocity({30, 0, 0}); }},
		{"let go and shot away", [](Rigidbody& crate) { crate.IsKinematic = false, crate.SetVelocity({30, 0, 0}); }, true},
	};
	AddFloor();
	for (const auto& [way, go, isHeld] : cases)
	{
		SceneObject& object = World.Create("lower");
		object.SetPosition({0, 0.5f, 0});
		auto& lower = object.Add<Rigidbody>();
		// AddCrate does it the other way round, with the collider before the body.
		object.Add<BoxCollider>(); // in this order, as loot has them
		lower.IsKinematic = isHeld;
		Rigidbody& upper = AddCrate({0, 1.5f, 0});
		RunSteps(300);
		// Makes sure that the upper crate did rest on the lower one, as otherwise its fall would
		// prove nothing.
		EXPECT_NEAR(upper.Object().Position().y, 1.5f, 0.01f) << way;
		go(lower);
		RunSteps(100);
		EXPECT_NEAR(upper.Object().Position().y, 0.5f, 0.01f) << way;
		object.Destroy();
		upper.Object().Destroy();
	}
}

TEST_F(RigidbodyTest, PassesThroughEverythingWithoutItsCollider)
{
	AddFloor();
	Rigidbody& crate = AddCrate({0, 0.5f, 0});
	RunSteps(5);
	crate.Object().Find<Collider>()->SetEnabled(false);
	RunSteps(5);
	// In 0.1 seconds it falls about 0.05, already more than resting on the floor would allow.
	EXPECT_LT(crate.Object().Position().y, 0.49f);
	crate.Object().Destroy();
	AddCrate({0, 0.5f, 0});
	RunSteps(5); // nobody hears of the one that is gone
}

TEST_F(RigidbodyTest, FollowsItsSwitches)
{
	Rigidbody& crate = AddCrate({0, 0, 0});
	crate.UsesGravity = false;
	RunSteps(10);
	EXPECT_EQ(crate.Object().Position(), Vector3::Zero);
	crate.Mass = 2;
	crate.AddImpulse({4, 0, 0});
	// An impulse is divided by the mass, 4 / 2, and works at once, without a step.
	EXPECT_EQ(crate.Velocity(), Vector3(2, 0, 0));
	RunSteps(50);
	EXPECT_NEAR(crate.Object().Position().x, 2, 0.01f);

	crate.IsKinematic = true;
	// Becoming kinematic takes the speed away, and the impulse below must not be kept for later
	// either.
	EXPECT_EQ(crate.Velocity(), Vector3::Zero);
	crate.AddImpulse({4, 0, 0});
	crate.Object().SetPosition({0, 7, 0});
	RunSteps(20);
	EXPECT_EQ(crate.Object().Position(), Vector3(0, 7, 0));

	crate.IsKinematic = false;
	crate.UsesGravity = true;
	crate.AddImpulse({0, 8, 0});
	RunSteps(20);
	// It starts with 8 / 2 = 4 upwards; after 0.4 seconds that makes 1.6 less 0.8 of fall, so
	// about 7.8.
	EXPECT_GT(crate.Object().Position().y, 7.5f);

	const Vector3 place = crate.Object().Position();
	Physics.AutoSimulation = false;
	RunSteps(20);
	EXPECT_EQ(crate.Object().Position(), place);
}

TEST_F(RigidbodyTest, SpinsAboutItsMiddle)
{
	SceneObject& hammer = World.Create("hammer");
	World.Create("head", &hammer).Add<BoxCollider>();
	auto& tail = World.Create("tail", &hammer).Add<BoxCollider>();
	tail.Object().SetLocalPosition({2, 0, 0});
	auto& body = hammer.Add<Rigidbody>();
	body.UsesGravity = false;
	body.SetAngularVelocity({0, 90, 0});
	RunSteps(50);
	EXPECT_NEAR(hammer.Rotation().ToEuler().y, 90, 3);
	// The two boxes are at 0 and 2, so the middle of the mass is at 1. A quarter turn about it
	// carries the hammer's own place from (0, 0) to (1, 1) in x and z.
	EXPECT_NEAR(hammer.Position().x, 1, 0.05f);
	EXPECT_NEAR(hammer.Position().z, 1, 0.05f);

	Rigidbody& crate = AddCrate({20, 0, 0});
	crate.UsesGravity = false;
	crate.AddTorque({0, 10, 0});
	RunSteps(1);
	const float spin = crate.AngularVelocity().y;
	// Torque times time over inertia: 10 * 0.02 * 6 is 1.2 radians per second, about 69 degrees.
	EXPECT_NEAR(spin, 10 * 0.02f * 6 * DegreesPerRadian, 1) << "a cube's inertia is a sixth of its mass";
	RunSteps(1);
	EXPECT_NEAR(crate.AngularVelocity().y, spin, 0.2f) << "it lasts one step";
}

TEST_F(RigidbodyTest, IsPushedByWhatMoves)
{
	AddFloor();
	Rigidbody& crate = AddCrate({3, 0.5f, 0});
	BoxCollider& car = AddBox({-4, 0.1f, -1}, {0, 1.5f, 1}, "car");
	car.Object().Add<Rigidbody>().IsKinematic = true;
	RunSteps(100);
	for (int i = 0; i < 100; ++i)
	{
		car.Object().SetPosition(car.Object().Position() + Vector3(0.05f, 0, 0));
		RunSteps(1);
	}
	// The car's front goes from 0 to 5, and the crate's middle has to be half a crate ahead of it.
	EXPECT_GT(crate.Object().Position().x, 5.4f);
	EXPECT_NEAR(crate.Object().Position().y, 0.5f, 0.05f);

	CharacterController& hero = AddCharacter({6, 3, 0});
	auto dropOnHim = [&] {
		crate.Object().Place({6, 8, 0}, Quaternion::Identity);
		crate.SetVelocity(Vector3::Zero);
		RunSteps(50);
		// The hero's head is at 4.8, so a crate that lands on it stays near 5.3. With nothing in
		// between it falls about 4.9 in this second, to near 3.
		return crate.Object().Position().y;
	};
	EXPECT_GT(dropOnHim(), 5);
	hero.DetectsCollisions = false;
	EXPECT_LT(dropOnHim(), 4);
}

TEST_F(RigidbodyTest, FastBodiesStopAtThinWalls)
{
	AddBox({10, -5, -5}, {10.05f, 5, 5}, "window");
	auto& bullet = AddSphere({0, 0, 0}, 0.1f).Object().Add<Rigidbody>();
	bullet.UsesGravity = false;
	// That is 4 units in each step, far more than the wall's 0.05, so looking only at the places
	// after each step would miss it.
	bullet.SetVelocity({200, 0, 0});
	RunSteps(20);
	EXPECT_LT(bullet.Object().Position().x, 10);
}

TEST_F(RigidbodyTest, IgnoredCollidersPassThroughEachOther)
{
	BoxCollider& floor = AddFloor();
	Rigidbody& crate = AddCrate({0, 0.5f, 0});
	RunSteps(20);
	// Told to one of the two colliders only, but it holds for the pair.
	crate.Object().Find<BoxCollider>()->Ignore(floor);
	RunSteps(30);
	EXPECT_LT(crate.Object().Position().y, -0.5f);
	crate.Object().SetPosition({0, 2, 0});
	crate.Object().Find<BoxCollider>()->Ignore(floor, false);
	RunSteps(100);
	EXPECT_NEAR(crate.Object().Position().y, 0.5f, 0.01f);
}

// A heap of crates is chaos: any difference would grow.
TEST(Rigidbodies, FallTheSameWayEveryTime)
{
	auto run = [](int noise) {
		std::vector<std::unique_ptr<char[]>> elsewhere; // so that things lie in other places of memory
		std::vector<Vector3> ends;
		struct Heap : PhysicsTest
		{
			// Makes the fixture a complete class, so that each run can build its own, with a
			// context of its own.
			void TestBody() override {}
		} heap;
		heap.AddFloor();
		for (int i = 0; i < 40; ++i)
		{
			// Blocks of 64 to 434 bytes, in changing sizes, push the crates to other addresses
			// than in the quiet run.
			for (int j = 0; j < noise; ++j)
				elsewhere.push_back(std::make_unique<char[]>(64 + 37 * ((i * 7 + j * 13) % 11)));
			// Frees one from the middle, so that later objects may land in the gap.
			if (noise)
				elsewhere.erase(elsewhere.begin() + elsewhere.size() / 2);
			// Each crate is a little deeper than the last and turned by another 17 degrees, so
			// that the tower doesn't stand evenly.
			SceneObject& crate = heap.AddBox({0, 1.1f * i, 0}, {1, 1.1f * i + 1, 1 + 0.01f * i}).Object();
			crate.SetRotation(Quaternion::FromEuler({0, 17.0f * i, 0}));
			crate.Add<Rigidbody>();
		}
		heap.RunSteps(400);
		for (SceneObject& object : heap.World.Active().Objects())
			ends.push_back(object.Position());
		return ends;
	};
	const std::vector<Vector3> first = run(0);
	const std::vector<Vector3> second = run(5);
	ASSERT_EQ(first.size(), second.size());
	// Compares the bytes and allows no tolerance, since the smallest difference already means that
	// the runs have parted.
	EXPECT_EQ(std::memcmp(first.data(), second.data(), first.size() * sizeof(Vector3)), 0);
}
