/*
 * Builds the worlds that the benchmarks measure: boxes laid out by seeded dice, a navigation mesh
 * baked from them and animation rules whose clips fire events. A caller first turns the list from
 * MakeCity into colliders with Add and then calls AddNavigation, because the baking takes in what
 * already stands in the scene.
 */
#include "bench/engine/BenchWorld.h"

#include "base/random/Random.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipListener.h"
#include "engine/navigation/NavigationBaker.h"
#include "engine/navigation/NavigationSurface.h"
#include "engine/scene/Scenes.h"

#include <cmath>
#include <string>

namespace rooftop {

namespace {

class Puncher : public Component, public ClipListener
{
public:
	int Hits = 0;
	void Hit() { ++Hits; }

	CALLED_BY_CONTENT(Hit)

	DESCRIBED(Puncher)
};

} // namespace

DESCRIBE_DERIVED(Puncher, Component, Hits)

std::vector<Thing> MakeCity(int count)
{
	Random dice(1);
	// The area grows with the count, so the side grows with its root: 2,000 things give a half
	// side of 100 m, 200 things about 32 m.
	const float half = 100 * std::sqrt(count / 2000.0f);
	// The ground is the first entry and counts as a thing. With its centre at -1 and a height of
	// 2, its top lies at 0, where the others stand.
	std::vector<Thing> city = {{{0, -1, 0}, {2 * half, 2, 2 * half}, 0}};
	while (static_cast<int>(city.size()) < count)
	{
		// Entries 20, 40 and so on become houses. NavigationBench relies on this when it takes
		// city[20] as a house.
		const bool isHouse = city.size() % 20 == 0;
		const float height = isHouse ? dice.NextFloat(5, 30) : dice.NextFloat(0.5f, 3);
		const float width = isHouse ? dice.NextFloat(6, 14) : dice.NextFloat(0.3f, 3);
		city.push_back({{dice.NextFloat(-half, half), height / 2, dice.NextFloat(-half, half)},
			{width, height, width * 0.7f}, dice.NextFloat(0, 90)});
	}
	return city;
}

BoxCollider& Add(const Thing& thing)
{
	SceneObject& object = Scenes::Current().Create("thing");
	object.Place(thing.Position, Quaternion::FromEuler({0, thing.Heading, 0}));
	auto& box = object.Add<BoxCollider>();
	box.Size = thing.Size;
	return box;
}

std::shared_ptr<const NavigationMesh> AddNavigation()
{
	const auto mesh = std::make_shared<NavigationMesh>(NavigationBaker().Bake());
	SceneObject& object = Scenes::Current().Create("Navigation");
	// The surface gets its mesh while the object is inactive, so the mesh is in place by the time
	// the object becomes active.
	object.SetActive(false);
	object.Add<NavigationSurface>().Mesh = mesh;
	object.SetActive(true);
	return mesh;
}

std::shared_ptr<const AnimatorController> MakePuncherRules()
{
	auto rules = std::make_shared<AnimatorController>();
	for (const char* name : {"MovementSpeed", "MoveSide", "MoveForward", "ForwardTilt"})
		rules->Parameters.Add({.Name = name});
	rules->Parameters.Add({.Name = "Combo", .Kind = AnimatorParameterKind::Trigger});
	rules->Parameters.Add({.Name = "ComboId", .Kind = AnimatorParameterKind::Int});
	auto clip = std::make_shared<AnimationClip>();
	clip->IsLooping = true;
	clip->Events = {{.Time = 0.2f, .Method = "Hit"}, {.Time = 0.7f, .Method = "Hit"}};
	clip->RootPosition.z = {CurveKey{0, 0, 0, 1}, CurveKey{1, 1, 1, 0}};
	AnimatorLayer layer;
	for (int i = 0; i < 50; ++i)
	{
		AnimatorState state;
		state.Name = "Combo" + std::to_string(i);
		state.Clip = clip;
		// Both conditions name parameters from above: with Combo triggered and ComboId at 7, the
		// state Combo7 matches.
		state.When = {{"Combo", 1.0f}, {"ComboId", static_cast<float>(i)}};
		layer.States.Add(std::move(state));
	}
	rules->Layers.Add(std::move(layer));
	return rules;
}

Animator& AddPuncher(SceneObject& object, std::shared_ptr<const AnimatorController> rules)
{
	auto& animator = object.Add<Animator>();
	animator.Controller = std::move(rules);
	object.Add<Puncher>();
	return animator;
}

} // namespace rooftop
