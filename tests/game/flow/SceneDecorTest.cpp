/*
 * Checks that a mission's decor disabler switches off all decor within its radius, even among
 * hundreds of objects.
 */
#include "game/flow/scenes/SceneDecor.h"

#include "engine/physics/BoxCollider.h"
#include "engine/rendering/LodGroup.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct SceneDecorTest : UnitWorld {};

TEST_F(SceneDecorTest, AllThatStandsInTheWayGoesHoweverMuchThereIs)
{
	Scenes& scenes = Scenes::Current();
	std::vector<Ref<SceneObject>> benches;
	for (int i = 0; i < 300; ++i)
	{
		SceneObject& bench = scenes.Create("Bench");
		bench.SetLayer(Layers::Current().Find("EnvironmentDecor"));
		// Benches 1 to 299 stand at 0.01 to 2.99, well within the radius of 10; bench 0 stands at
		// 30.
		bench.SetPosition({0, 0, i == 0 ? 30.0f : 0.01f * i});
		bench.Add<BoxCollider>();
		bench.Add<LodGroup>();
		benches.push_back(bench);
	}
	SceneObject& mission = scenes.Create("Mission");
	// Inactive while it is built, so that the disabler already has its radius when it wakes.
	mission.SetActive(false);
	mission.Add<EnvironmentDecorDisabler>().Radius = 10;
	mission.SetActive(true);
	EXPECT_EQ(std::ranges::count_if(benches, [](const auto& bench) { return bench->IsActive(); }), 1) << "one is far away";
}
