/*
 * Gives each physics test a fresh context and short ways to fill its world. The references to
 * layers, scenes, physics and log are taken while the fixture is built, after the context they
 * belong to. Tests add objects through the helpers and then let time pass with RunSteps.
 */
#pragma once

#include "base/Context.h"
#include "base/Log.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"

#include <gtest/gtest.h>

namespace rooftop {

// An empty world.
struct PhysicsTest : testing::Test
{
	// Must stay the first member, since the ones below call Current() while they are built.
	Context Fresh;
	Layers& Names = Layers::Current();
	Scenes& World = Scenes::Current();
	rooftop::Physics& Physics = rooftop::Physics::Current();
	std::vector<LogLine>& Logged = Log::Current().KeepLines();

	PhysicsTest() { Names.SetNames({"Default", "Ignore Raycast", "Player", "Enemy", "Stage"}); }

	// A box from one corner to the other.
	BoxCollider& AddBox(const Vector3& low, const Vector3& high, const std::string& name = "box")
	{
		SceneObject& object = World.Create(name);
		// The object sits in the middle of the box: the floor's is at y = -0.5, which puts its top
		// at 0.
		object.SetPosition((low + high) / 2);
		auto& box = object.Add<BoxCollider>();
		box.Size = high - low;
		return box;
	}

	BoxCollider& AddFloor() { return AddBox({-50, -1, -50}, {50, 0, 50}, "floor"); }

	SphereCollider& AddSphere(const Vector3& center, float radius, const std::string& name = "sphere")
	{
		SceneObject& object = World.Create(name);
		object.SetPosition(center);
		auto& sphere = object.Add<SphereCollider>();
		sphere.Radius = radius;
		return sphere;
	}

	// A walker whose foot is at its object's place.
	CharacterController& AddCharacter(const Vector3& foot, const std::string& name = "hero")
	{
		SceneObject& object = World.Create(name);
		object.SetPosition(foot);
		auto& character = object.Add<CharacterController>();
		// Half of the height, so the body begins right at the object's place.
		character.Center = Vector3(0, 0.9f, 0);
		character.Height = 1.8f;
		character.Radius = 0.3f;
		return character;
	}

	void RunSteps(int count)
	{
		// Each frame lasts just as long as one fixed step, so that frames and steps go together.
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(FrameLoop::Current().Time().FixedDeltaTime());
	}
};

} // namespace rooftop
