/*
 * Compares the engine's physics with bare Bullet holding the same boxes: rays and sphere casts in
 * cities of three sizes, 50 running characters, and steps with things at rest. MakeCity and
 * MakeCasts start from fixed seeds, so both sides get the same world and the same casts. Both
 * worlds take a few untimed steps where fresh bodies would distort the result. Bullet keeps raw
 * pointers to what it is given, so the order of declaration and removal matters throughout.
 */
#include "base/Context.h"
#include "base/random/Random.h"
#include "bench/Bench.h"
#include "bench/engine/BenchWorld.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"

#include <BulletCollision/CollisionDispatch/btGhostObject.h>
#include <BulletDynamics/Character/btKinematicCharacterController.h>
#include <btBulletDynamicsCommon.h>

#include <cmath>
#include <memory>
#include <string>
#include <vector>

using namespace rooftop;

namespace {

constexpr float Step = 0.02f;

// The library alone, with the same things in it.
struct BareWorld
{
	// The members below point to those above, and destruction runs the other way: bodies go before
	// the shapes they use, and the world goes before its solver, broadphase and dispatcher.
	btDefaultCollisionConfiguration Configuration;
	btCollisionDispatcher Dispatcher{&Configuration};
	btDbvtBroadphase Pairs;
	btSequentialImpulseConstraintSolver Solver;
	btDiscreteDynamicsWorld World{&Dispatcher, &Pairs, &Solver, &Configuration};
	std::vector<std::unique_ptr<btCollisionShape>> Shapes;
	std::vector<std::unique_ptr<btRigidBody>> Bodies;

	explicit BareWorld(const std::vector<Thing>& things)
	{
		// Static bodies sleep, and with this off Bullet skips their bounds in a step instead of
		// computing thousands of boxes that don't move.
		World.setForceUpdateAllAabbs(false);
		for (const Thing& thing : things)
			Add(thing, 0);
		// With 0 substeps Bullet makes one step of exactly the given length. Two of them let the
		// broadphase settle, like the two frames on the engine's side.
		World.stepSimulation(Step, 0);
		World.stepSimulation(Step, 0);
	}

	~BareWorld()
	{
		// Bodies are destroyed before World, which would otherwise go through dangling pointers in
		// its own destructor.
		for (const auto& body : Bodies)
			World.removeRigidBody(body.get());
	}

	void Add(const Thing& thing, float mass)
	{
		// Bullet takes half sizes: a crate of 1 m becomes 0.5 in each direction. The shape is
		// stored first because the body keeps a pointer to it.
		Shapes.push_back(std::make_unique<btBoxShape>(ToBullet(thing.Size / 2)));
		btVector3 inertia(0, 0, 0);
		// A mass of 0 makes a static body in Bullet, and its inertia has to stay zero.
		if (mass > 0)
			Shapes.back()->calculateLocalInertia(mass, inertia);
		btRigidBody::btRigidBodyConstructionInfo info(mass, nullptr, Shapes.back().get(), inertia);
		info.m_startWorldTransform = btTransform(
			btQuaternion({0, 1, 0}, thing.Heading * RadiansPerDegree), ToBullet(thing.Position));
		Bodies.push_back(std::make_unique<btRigidBody>(info));
		World.addRigidBody(Bodies.back().get());
	}

	static btVector3 ToBullet(const Vector3& vector) { return {vector.x, vector.y, vector.z}; }
};

struct Cast
{
	Vector3 From;
	Vector3 Direction;
};

std::vector<Cast> MakeCasts(const std::vector<Thing>& city)
{
	Random dice(1);
	// The ground is the first thing in the list, so its width bounds the starting points: 100 m to
	// either side for 2,000 things.
	const float half = city[0].Size.x / 2;
	std::vector<Cast> casts;
	for (int i = 0; i < 10'000; ++i)
		casts.push_back({{dice.NextFloat(-half, half), dice.NextFloat(0.5f, 10), dice.NextFloat(-half, half)},
			Vector3(dice.NextFloat(-1, 1), dice.NextFloat(-0.3f, 0.1f), dice.NextFloat(-1, 1)).Normalized()});
	return casts;
}

constexpr float CastLength = 50;

void RunFrames(int count)
{
	for (int i = 0; i < count; ++i)
		FrameLoop::Current().RunFrame(Step);
}

} // namespace

BENCH(PhysicsSearches)
{
	// The density stays the same while the city grows, so a cast of 50 m meets similar
	// surroundings and the difference between rounds comes from the size of the world.
	for (int count : {200, 2'000, 20'000})
	{
		Context fresh;
		const std::vector<Thing> city = MakeCity(count);
		for (const Thing& thing : city)
			Add(thing);
		RunFrames(2);
		BareWorld bare(city);
		const std::vector<Cast> casts = MakeCasts(city);
		const std::string among = " among " + std::to_string(count) + " colliders (peer: the library alone)";
		Physics& physics = Physics::Current();

		Compare("10,000 rays" + among,
			[&] {
				for (const Cast& cast : casts)
					Keep(physics.CastRay({cast.From, cast.Direction}, CastLength));
			},
			[&] {
				for (const Cast& cast : casts)
				{
					const btVector3 from = BareWorld::ToBullet(cast.From);
					// Bullet wants an end point, the engine a direction and a length. The
					// directions have length 1, so both cover 50 m.
					const btVector3 to = from + BareWorld::ToBullet(cast.Direction) * CastLength;
					btCollisionWorld::ClosestRayResultCallback result(from, to);
					bare.World.rayTest(from, to, result);
					Keep(result.m_closestHitFraction);
				}
			});
		Compare("10,000 sphere casts" + among,
			[&] {
				for (const Cast& cast : casts)
					Keep(physics.Cast(Volume::Sphere(cast.From, 0.3), cast.Direction, CastLength));
			},
			[&] {
				const btSphereShape sphere(0.3f);
				for (const Cast& cast : casts)
				{
					const btVector3 from = BareWorld::ToBullet(cast.From);
					const btVector3 to = from + BareWorld::ToBullet(cast.Direction) * CastLength;
					btCollisionWorld::ClosestConvexResultCallback result(from, to);
					bare.World.convexSweepTest(&sphere, btTransform(btQuaternion::getIdentity(), from),
						btTransform(btQuaternion::getIdentity(), to), result);
					Keep(result.m_closestHitFraction);
				}
			});
	}
}

BENCH(PhysicsCharacters)
{
	Context fresh;
	const std::vector<Thing> city = MakeCity(2'000);
	for (const Thing& thing : city)
		Add(thing);
	BareWorld bare(city);
	btGhostPairCallback ghostPairs;
	// Without this callback a ghost object never learns which bodies it overlaps, and the
	// characters would run through houses.
	bare.Pairs.getOverlappingPairCache()->setInternalGhostPairCallback(&ghostPairs);

	struct Walker
	{
		CharacterController* Ours;
		// Declared before Bare, which holds a raw pointer to it, and so destroyed after it.
		std::unique_ptr<btPairCachingGhostObject> Ghost = std::make_unique<btPairCachingGhostObject>();
		std::unique_ptr<btKinematicCharacterController> Bare;
		Vector3 Velocity;
	};
	// Bullet's height leaves out the round ends: 1.2 + 2 * 0.3 gives the 1.8 that the engine's
	// controller gets below.
	btCapsuleShape capsule(0.3f, 1.2f);
	std::vector<Walker> walkers(50);
	Random dice(1);
	for (Walker& walker : walkers)
	{
		const Vector3 place = {dice.NextFloat(-50, 50), 0.1f, dice.NextFloat(-50, 50)};
		SceneObject& object = Scenes::Current().Create("walker");
		object.SetPosition(place);
		walker.Ours = &object.Add<CharacterController>();
		walker.Ours->Center = Vector3(0, 0.9f, 0);
		walker.Ours->Height = 1.8f;
		walker.Ours->Radius = 0.3f;
		walker.Ghost->setCollisionShape(&capsule);
		walker.Ghost->setCollisionFlags(btCollisionObject::CF_CHARACTER_OBJECT);
		// A ghost's position is the middle of its capsule, so it is raised by the same 0.9 that
		// Center adds on the other side.
		walker.Ghost->setWorldTransform(
			btTransform(btQuaternion::getIdentity(), BareWorld::ToBullet(place + Vector3(0, 0.9f, 0))));
		bare.World.addCollisionObject(
			walker.Ghost.get(), btBroadphaseProxy::CharacterFilter, btBroadphaseProxy::StaticFilter);
		walker.Bare = std::make_unique<btKinematicCharacterController>(
			walker.Ghost.get(), &capsule, 0.3f, btVector3(0, 1, 0));
	}
	int frame = 0;
	auto turn = [&] {
		// The first call gives everyone a direction at 5 m a second, and each 60th call after it a
		// new one. Both sides share the counter and the dice, so they run in different directions
		// but turn equally often.
		if (frame++ % 60 == 0)
			for (Walker& walker : walkers)
				walker.Velocity = Quaternion::FromEuler({0, dice.NextFloat(0, 360), 0}) * Vector3(0, 0, 5);
	};
	Compare("50 characters run for a frame (peer: the library's own)",
		[&] {
			turn();
			for (Walker& walker : walkers)
				walker.Ours->Move((walker.Velocity + Vector3(0, -30, 0)) / 60);
		},
		[&] {
			turn();
			for (Walker& walker : walkers)
			{
				walker.Bare->setWalkDirection(BareWorld::ToBullet(walker.Velocity / 60));
				// Takes the position over from the ghost; without it the step would start from an
				// outdated one.
				walker.Bare->preStep(&bare.World);
				walker.Bare->playerStep(&bare.World, 1.0f / 60);
			}
		});
	for (Walker& walker : walkers)
		bare.World.removeCollisionObject(walker.Ghost.get());
}

BENCH(PhysicsSteps)
{
	Context fresh;
	const std::vector<Thing> city = MakeCity(2'000);
	for (const Thing& thing : city)
		Add(thing);
	BareWorld bare(city);
	RunFrames(2);
	Compare("a step with 2,000 colliders at rest (peer: the library alone)", [] { RunFrames(1); },
		[&] { bare.World.stepSimulation(Step, 0); });

	// Crates that fell long ago, on a roof above everything.
	const Thing roof = {{0, 60, 0}, {80, 1, 80}, 0};
	bare.Add(roof, 0);
	Add(roof);
	for (int i = 0; i < 500; ++i)
	{
		// A grid of 25 by 20 with 2 m between centres, so crates of 1 m don't touch. Their
		// undersides start at 60.6, just above the roof's top at 60.5, and the roof is well above
		// the highest house of 30 m.
		const Thing crate = {{-30.0f + 2 * (i % 25), 61.1f, -30.0f + 2 * (i / 25)}, Vector3::One, 0};
		bare.Add(crate, 1);
		Add(crate).Object().Add<Rigidbody>();
	}
	// Ten seconds on both sides for the crates to land and fall asleep before the timing starts.
	RunFrames(500);
	for (int i = 0; i < 500; ++i)
		bare.World.stepSimulation(Step, 0);
	Compare("the same with 500 crates at rest", [] { RunFrames(1); },
		[&] { bare.World.stepSimulation(Step, 0); });
}
