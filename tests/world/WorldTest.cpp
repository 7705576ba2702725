/*
 * Builds one crowded scene from a seeded random generator, steps it for 600 frames and folds what
 * it sees into a single 64-bit hash. World's constructor fills the scene and bakes the navigation
 * mesh, Run moves it, and Mix takes in mesh bytes, ray hits and the poses of the objects. The test
 * does this with two worlds in turn and expects equal hashes. Draws from the dice and calls of Mix
 * depend on order, so moving one may change the number even where both runs still agree.
 */
#include "base/Context.h"
#include "base/random/Random.h"
#include "engine/animation/Animator.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/navigation/NavigationBaker.h"
#include "engine/navigation/NavigationObstacle.h"
#include "engine/navigation/NavigationSurface.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Scenes.h"

#include <bit>

// Replays need the same input to give the same numbers, bit by bit. Everything that moves by itself is here:
// bodies that fall and bump, characters, agents, clips and a camera. `same_bits` runs this in the optimised
// build too and compares.

using namespace rooftop;

namespace {

// A clip that carries its object in a curve, and turns it.
std::shared_ptr<const AnimatorController> MakeRules()
{
	auto clip = std::make_shared<AnimationClip>();
	clip->IsLooping = true;
	clip->RootPosition.x = {CurveKey{0, 0, 0, 0.3f}, CurveKey{1, 0.7f, 1.1f, 0}};
	clip->RootPosition.z = {CurveKey{0, 0, 0, 1}, CurveKey{1, 1.3f, 1, 0}};
	clip->RootTurn = {CurveKey{0, 0, 0, 10}, CurveKey{1, 33, 70, 0}};
	AnimatorState walk;
	walk.Name = "Walk";
	walk.Clip = clip;
	AnimatorLayer layer;
	layer.States.Add(std::move(walk));
	auto rules = std::make_shared<AnimatorController>();
	rules->Layers.Add(std::move(layer));
	return rules;
}

class World
{
public:
	World()
	{
		AddBox({0, -1, 0}, {60, 2, 60}, {});
		AddBox({0, 0, 0}, {8, 3, 8}, {-20, 30, 0});
		for (int i = 0; i < 20; ++i)
		{
			// Drawn in a statement of its own: C++ doesn't fix the order of a call's arguments, so
			// a draw beside AnyPlace could come before or after it, depending on the compiler.
			const float angle = _dice.NextFloat(0, 90);
			AddBox(AnyPlace(1), {2, 2, 1}, {0, angle, 0});
		}
		// Baked while only the fixed boxes stand, so the mesh can't depend on the bodies,
		// characters and obstacles added below.
		Bake();
		for (int i = 0; i < 15; ++i)
		{
			Rigidbody& body = AddBox(AnyPlace(8), {1, 0.6f, 0.8f}, {30, 40.0f * i, 10}).Add<Rigidbody>();
			// AnyPlace reaches 25 to each side, so this is at most 5 along x and z, and 0 upwards.
			body.SetVelocity(AnyPlace(0) / 5);
			Add(AnyPlace(12)).Add<SphereCollider>().Object().Add<Rigidbody>();
			Add(AnyPlace(12)).Add<CapsuleCollider>().Object().Add<Rigidbody>();
			_characters.push_back(&Add(AnyPlace(5)).Add<CharacterController>());
			_agents.push_back(&Add(AnyPlace(0)).Add<NavigationAgent>());
			Add(AnyPlace(0)).Add<NavigationObstacle>().Size = {2, 2, 4};
			auto& animator = Add(AnyPlace(0)).Add<Animator>();
			animator.Controller = _rules;
			animator.AppliesRootMotion = true;
		}
		Add(AnyPlace(3)).Add<CameraBlender>();
		auto& camera = Add(AnyPlace(3)).Add<FreeLookCamera>();
		camera.Follow = _characters[0]->Object();
		camera.LookAt = _characters[0]->Object();
	}

	// Answers a number that any other bit anywhere would change.
	std::uint64_t Run(int frames)
	{
		for (int frame = 0; frame < frames; ++frame)
		{
			for (CharacterController* character : _characters)
			{
				const Quaternion heading = Quaternion::FromEuler({0, _dice.NextFloat(0, 360), 0});
				Mix(character->Move(heading * Vector3(0.05f, -0.1f, 0.2f)));
			}
			// In 600 frames this comes ten times, at frames 0, 60 and so on to 540.
			if (frame % 60 == 0)
				for (NavigationAgent* agent : _agents)
					agent->SetDestination(AnyPlace(0));
			if (const auto hit = Physics::Current().CastRay({AnyPlace(4), AnyPlace(-3)}, 40))
				Mix(hit->Point + hit->Normal);
			// Steps of uneven length, yet the same in both runs, as they come from the same dice.
			FrameLoop::Current().RunFrame(_dice.NextFloat(0.01f, 0.03f));
			for (const SceneObject* object : _objects)
			{
				const Quaternion& rotation = object->Rotation();
				Mix(object->Position());
				Mix({rotation.x, rotation.y, rotation.z});
			}
		}
		return _hash;
	}

private:
	// Braces evaluate from left to right, so x is drawn before z with any compiler.
	Vector3 AnyPlace(float height) { return {_dice.NextFloat(-25, 25), height, _dice.NextFloat(-25, 25)}; }

	SceneObject& Add(const Vector3& place)
	{
		SceneObject& object = Scenes::Current().Create("thing");
		object.SetPosition(place);
		_objects.push_back(&object);
		return object;
	}

	SceneObject& AddBox(const Vector3& place, const Vector3& size, const Vector3& angles)
	{
		SceneObject& object = Add(place);
		object.SetRotation(Quaternion::FromEuler(angles));
		object.Add<BoxCollider>().Size = size;
		return object;
	}

	void Bake()
	{
		const auto mesh = std::make_shared<NavigationMesh>(NavigationBaker().Bake());
		for (const NavigationTile& tile : mesh->Tiles)
			for (unsigned char byte : tile.Bytes)
				Mix(byte);
		SceneObject& object = Scenes::Current().Create("Navigation");
		// Asleep while the surface is added, so that the mesh is in place before the object
		// becomes active.
		object.SetActive(false);
		object.Add<NavigationSurface>().Mesh = mesh;
		object.SetActive(true);
	}

	// The factor is odd, so no two states fall together in a step: once two runs differ, equal
	// input later can't hide it. Overflow wraps, as unsigned numbers do.
	void Mix(std::uint32_t bits) { _hash = (_hash ^ bits) * 1099511628211u; }
	void Mix(const Vector3& vector)
	{
		// Takes the bits and not the values, so even 0 and -0 count as different.
		for (float number : {vector.x, vector.y, vector.z})
			Mix(std::bit_cast<std::uint32_t>(number));
	}

	// Stays first: members are made in this order and destroyed in reverse, so it is there before
	// the rest and outlives them.
	Context _fresh;
	Random _dice{1};
	std::shared_ptr<const AnimatorController> _rules = MakeRules();
	std::vector<const SceneObject*> _objects;
	std::vector<CharacterController*> _characters;
	std::vector<NavigationAgent*> _agents;
	std::uint64_t _hash = 14695981039346656037u;
};

} // namespace

TEST(World, RepeatsItselfBitByBit)
{
	const std::uint64_t first = World().Run(600);
	EXPECT_EQ(World().Run(600), first);
	// Printed so that the number can be compared between builds, which one run of the test can't
	// do.
	std::printf("The world came to %016llx.\n", static_cast<unsigned long long>(first));
}
