/*
 * Checks that scene objects can be found by the tags they were registered under, and that actions
 * reach them by tag. Two registries keep separate entries: one for things in general and one for
 * tutorial targets, from which the toggle actions take their objects. The tests execute action
 * configs directly through the action service.
 */
#include "base/container/Container.h"
#include "engine/animation/AnimationClip.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/ActionConfigs.h"
#include "game/interactions/IActionService.h"
#include "game/interactions/registry/GameObjectRegistrar.h"
#include "tests/ErrorOf.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"
#include "ui/tutorials/SkillTutorialTargetObjectView.h"

using namespace rooftop;

namespace rooftop {

// No handler belongs to this config, which lets a test reach the error for an unknown action.
struct FlyAwayActionConfig final : IActionConfig
{
	DESCRIBED(FlyAwayActionConfig)
};
DESCRIBE(FlyAwayActionConfig)

} // namespace rooftop

namespace {

struct RegistriesTest : UnitWorld
{
	IGameObjectRegistry& Things = Get<IGameObjectRegistry>();
	ITutorialTargetObjectRegistry& Targets = Get<ITutorialTargetObjectRegistry>();
	IActionService& Actions = Get<IActionService>();
	SceneObject& Door = Scenes::Current().Create("Door");
};

} // namespace

TEST_F(RegistriesTest, ThingsAreFoundByTheirTags)
{
	auto count = [this](const char* tag) {
		// An entry whose object is gone converts to false, so destroying the door brings the count
		// to 0 without unregistering it.
		return std::ranges::count_if(Things.FindGameObjects(tag), [](const auto& thing) { return bool(thing); });
	};
	EXPECT_EQ(count("Door"), 0);
	Things.RegisterGameObject("Door", Door);
	Things.RegisterGameObject("Door", Door);
	EXPECT_EQ(count("Door"), 2);
	EXPECT_EQ(count("door"), 0);
	// Registering twice made two entries, and this removes one of them. The tag in the next call
	// was never registered, and that call changes nothing.
	Things.UnregisterGameObject("Door", Door);
	Things.UnregisterGameObject("Window", Door);
	EXPECT_EQ(count("Door"), 1);
	EXPECT_TRUE(Targets.FindGameObjects("Door").empty()); // tutorials have tags of their own
	Door.Destroy();
	EXPECT_EQ(count("Door"), 0);
}

TEST_F(RegistriesTest, ActionsWorkOnAllThingsOfATag)
{
	SceneObject& window = Scenes::Current().Create("Window");
	Targets.RegisterGameObject("Exit", Door);
	Targets.RegisterGameObject("Exit", window);
	// State stays at its default here, which switches the objects off.
	ToggleTutorialTargetObjectActionConfig hide;
	hide.TargetObjectTag = "Exit";
	Actions.Execute(hide);
	EXPECT_FALSE(Door.IsActive() || window.IsActive());
	hide.State = true;
	Actions.Execute(hide);
	EXPECT_TRUE(Door.IsActive() && window.IsActive());
	// A tag that nobody registered is no error, unlike a config without a handler.
	hide.TargetObjectTag = "Moon";
	Actions.Execute(hide);
	EXPECT_EQ(ErrorOf([this] { Actions.Execute(FlyAwayActionConfig()); }), "Can't find FlyAwayActionConfig in actions map!");
}

TEST_F(RegistriesTest, AnAnimationThatIsSwitchedOffShowsItsBeginning)
{
	auto& animation = Door.Add<AnimationPlayer>();
	auto opens = std::make_shared<AnimationClip>();
	opens->Name = "Opens";
	// The track moves the door itself, and its height grows with time: more than 0.4 after half a
	// second.
	opens->Objects.Add({.Position = {.y = Curve::Steady()}});
	animation.Clips.Add(opens);
	Targets.RegisterGameObject("Exit", Door);
	ToggleAnimationActionConfig toggle;
	toggle.TargetObjectTag = "Exit";
	toggle.AnimationClipName = "Opens";
	toggle.Play = true;
	Actions.Execute(toggle);
	Pass(0.5f);
	EXPECT_GT(Door.Position().y, 0.4f);
	toggle.Play = false;
	Actions.Execute(toggle);
	EXPECT_FALSE(animation.IsPlaying());
	// Stopping alone would leave the door where it had risen to; switching off also puts it back
	// to the start of the clip.
	EXPECT_EQ(Door.LocalPosition(), Vector3());
}
