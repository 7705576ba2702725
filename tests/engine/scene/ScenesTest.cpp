/*
 * Loads small scenes from the test content and checks in which order their objects are built,
 * enabled, started and destroyed. Registrar components get a Registry from the container and write
 * to its list, which the tests compare after running frames by hand. Loading does its work inside
 * RunFrame, so a scene's objects are looked for after a frame. Content and services have to be in
 * place before a load, which the fixture's constructor sees to.
 */
#include "engine/scene/Scenes.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "engine/assets/Assets.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

#include <filesystem>
#include <fstream>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Registry
{
	std::vector<std::string> Told;
	std::string Refused; // the name of an object
};

// Enters a registry when it gets its services and leaves it when it is destroyed, as scene components do.
class Registrar : public Component
{
public:
	// Set by the content: in Yard the gate and the post point at each other, and it stays empty if
	// the other one is left out.
	Ref<Registrar> Neighbour;

	void Construct(Registry& registry)
	{
		if (registry.Refused == Object().Name())
			throw InvalidOperationException("no entry for " + registry.Refused);
		_registry = &registry;
		Tell("+");
	}
	void WhenEnabled() override { Tell("!"); }
	void WhenStarted() override { Tell(">"); }
	void WhenDestroyed() override { Tell("-"); }

	DESCRIBED(Registrar)

private:
	void Tell(const char* what) { _registry->Told.push_back(what + Object().Name()); }

	Registry* _registry = nullptr;
};

struct ScenesTest : testing::Test
{
	// First, so that it is built before the members below ask for Current() and destroyed after
	// them.
	Context Fresh;
	Scenes& World = Scenes::Current();
	FrameLoop& Frame = FrameLoop::Current();
	Registry Entries;
	Container Services;
	// Last, so it is destroyed before Entries, whose list a running LoadAndTell still refers to.
	Flows Running;

	ScenesTest()
	{
		Assets::Current().Load("tests/content/engine");
		Services.BindInstance(Entries);
		World.SetServices(&Services);
	}

	// Hands out the entries and empties the list, so a check sees what came since the one before.
	std::vector<std::string> Told() { return std::exchange(Entries.Told, {}); }
};

// The name is taken by value because the coroutine still needs it after co_await; told has to
// outlive the flow.
Flow<> LoadAndTell(std::string scene, SceneLoadMode mode, std::vector<std::string>& told)
{
	auto load = Scenes::Current().Load(scene, mode);
	co_await load->Loaded();
	told.push_back("loaded " + scene);
}

} // namespace

DESCRIBE_DERIVED(Registrar, Component, Neighbour)

TEST_F(ScenesTest, ReplacesTheLoadedScenes)
{
	Running.Start(LoadAndTell("Yard", SceneLoadMode::Replace, Entries.Told));
	EXPECT_THAT(Told(), IsEmpty());
	Frame.RunFrame(0.01f);
	// Both are constructed before either is enabled, and the waiting flow goes on in the same
	// frame.
	EXPECT_THAT(Told(), ElementsAre("+Gate", "+Post", "!Gate", "!Post", "loaded Yard"));
	EXPECT_EQ(World.Active().Name(), "Yard");
	SceneObject& gate = *World.FindObject("Gate");
	EXPECT_EQ(gate.Position(), Vector3(0, 0, 10));
	EXPECT_EQ(gate.Find<Registrar>()->Neighbour->Neighbour.Get(), gate.Find<Registrar>());
	EXPECT_EQ(gate.FindScene(), &World.Active());

	SceneObject& hero = World.Create("hero", &gate);
	World.KeepAcrossLoads(hero);
	Ref<SceneObject> kept = hero;
	Ref<SceneObject> lost = gate;

	Running.Start(LoadAndTell("Street", SceneLoadMode::Replace, Entries.Told));
	Frame.RunFrame(0.01f);
	// WhenStarted comes a frame after WhenEnabled, and before the old scene goes. Ghost gets its
	// services but isn't enabled.
	EXPECT_THAT(Told(), ElementsAre(">Gate", ">Post", "-Gate", "-Post", "+Lamp", "+Ghost", "!Lamp", "loaded Street"));
	EXPECT_EQ(World.FindObject("hero"), kept.Get());
	EXPECT_FALSE(lost);
	EXPECT_EQ(World.Create("new").FindScene()->Name(), "Street");
}

TEST_F(ScenesTest, AddsAScene)
{
	World.Load(0);
	auto street = World.Load(1, SceneLoadMode::Add);
	EXPECT_EQ(street->Progress(), 0);
	Frame.RunFrame(0.01f);
	Frame.RunFrame(0.01f);
	EXPECT_EQ(street->Progress(), 1);
	EXPECT_EQ(World.Active().Name(), "Yard");
	SceneObject& lamp = *World.FindObject("Lamp");
	EXPECT_EQ(lamp.FindScene()->Name(), "Street");
	World.Move(lamp, World.Active());
	EXPECT_EQ(lamp.FindScene()->Name(), "Yard");
}

TEST_F(ScenesTest, BuildsALargeSceneOverSeveralFrames)
{
	std::string folder = testing::TempDir() + "rooftop-large-scene";
	std::filesystem::create_directories(folder);
	std::string lamps;
	for (int i = 0; i < 2'500; ++i)
		lamps += std::string(i ? "," : "") + R"({ "Components": [{ "$type": "Registrar" }] })";
	// The temporary stream closes at the end of this statement, so the file is whole when Assets
	// reads it.
	std::ofstream(folder + "/City.json") << R"({ "$type": "SceneTemplate", "Objects": [)" << lamps << "] }";
	Assets::Current().Load(folder);
	std::filesystem::remove_all(folder);

	auto city = World.Load("City");
	std::vector<float> progress;
	while (city->Progress() < 1)
	{
		Frame.RunFrame(0.01f);
		progress.push_back(city->Progress());
	}
	// 0.36 of 2,500 objects is 900: two frames build 900 each and the third the last 700.
	EXPECT_THAT(progress, ElementsAre(testing::FloatEq(0.36f), testing::FloatEq(0.72f), 1));

	World.SetLoadingPriority(LoadingPriority::High);
	city = World.Load("City");
	Frame.RunFrame(0.01f);
	EXPECT_EQ(city->Progress(), 1);
}

TEST_F(ScenesTest, ReadsASceneAgainAfterItsStuffWasFreed)
{
	auto before = Assets::Current().GetScene("Yard");
	Task<> unloading = Running.Start(Assets::Current().UnloadUnused());
	EXPECT_TRUE(unloading.IsPending());
	Frame.RunFrame(0.01f);
	// Just this test's pointer is left, so the load below can't use a copy that Assets kept.
	EXPECT_EQ(before.use_count(), 1);
	World.Load("Yard");
	Frame.RunFrame(0.01f);
	EXPECT_THAT(Told(), ElementsAre("+Gate", "+Post", "!Gate", "!Post"));
}

TEST_F(ScenesTest, LeavesOutWhatLacksItsServices)
{
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	Entries.Refused = "Gate";
	auto yard = World.Load("Yard");
	Frame.RunFrame(0.01f);
	EXPECT_EQ(yard->Loaded().Status(), TaskStatus::Succeeded);
	EXPECT_THAT(Told(), ElementsAre("+Post", "!Post"));
	EXPECT_FALSE(World.FindObject("Post")->Find<Registrar>()->Neighbour);
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_EQ(logged[0].Message, "no entry for Gate");
	EXPECT_EQ(logged[0].About, "Gate is left out of the scene Yard");
}

TEST_F(ScenesTest, ThereIsNoOtherScene)
{
	// Thrown by Load itself, so there is no task to wait for.
	EXPECT_THROW(World.Load("Nowhere"), ConfigurationException);
	EXPECT_THROW(World.Load(2), ArgumentOutOfRangeException);
}
