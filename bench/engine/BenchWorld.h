#pragma once

#include "base/maths/Vector3.h"
#include "engine/physics/BoxCollider.h"

#include <memory>
#include <vector>

namespace rooftop {

class Animator;
struct AnimatorController;
struct NavigationMesh;

struct Thing
{
	Vector3 Position;
	Vector3 Size;
	float Heading;
};

// Houses and smaller things on the ground, at the density of a city: 2,000 on 200 m by 200 m.
std::vector<Thing> MakeCity(int count);

BoxCollider& Add(const Thing& thing);

// Bakes what stands there and lets agents walk on it.
std::shared_ptr<const NavigationMesh> AddNavigation();

// As many parameters and clips as a hero has: every clip hits twice a second and carries him forward.
std::shared_ptr<const AnimatorController> MakePuncherRules();
Animator& AddPuncher(SceneObject& object, std::shared_ptr<const AnimatorController> rules);

} // namespace rooftop
