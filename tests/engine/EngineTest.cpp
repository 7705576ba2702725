/*
 * Runs whole engines on a small content folder and checks their order of calls, their end and
 * their independence from each other. Services and components append letters to one string, so a
 * single comparison shows the entire sequence. The engine's parts are reached through Current(),
 * which is why each test creates its Engine before using them.
 */
#include "engine/Engine.h"

#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "engine/flow/Waits.h"
#include "engine/flow/Flows.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/HapticsStandIn.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"
#include "tests/Allocations.h"

#include <filesystem>

using namespace rooftop;

namespace {

const std::string Content = "tests/content/engine";

// A service that lives with the engine and counts its calls.
class Metronome : public IInitialize, public ITick, public ILateTick, public IFixedTick, public IDisposable
{
public:
	// The haptics are not used; asking for them makes the container supply one of the engine's own
	// services.
	explicit Metronome(IHaptics& haptics, std::string& told) : _haptics(haptics), _told(told) {}

	void Initialize() override { _told += "i"; }
	void Tick() override { _told += "t"; }
	void LateTick() override { _told += "l"; }
	void FixedTick() override { _told += "f"; }
	void Dispose() override { _told += "d"; }

private:
	[[maybe_unused]] IHaptics& _haptics;
	std::string& _told;
};

class Bell : public Component
{
public:
	// Takes the place of constructor arguments: the string comes from the container passed to Add,
	// and the other methods need it set.
	void Construct(std::string& told) { _told = &told; }
	void Update() override { *_told += "U"; }
	void LateUpdate() override { *_told += "L"; }
	void WhenDestroyed() override { *_told += "D"; }
	DESCRIBED(Bell)

private:
	std::string* _told = nullptr;
};

// Does what most components do in every frame.
class Drone : public Component
{
public:
	Ref<SceneObject> Camera;

	void WhenStarted() override { Flows().Start(Blink()); }
	void Update() override
	{
		Object().SetPosition(Object().Position() + Object().Forward());
		Camera->SetRotation(Quaternion::FromEuler({0, Object().Position().z, 0}));
	}
	void LateUpdate() override { Height += Camera->Position().y + Object().Find<Drone>()->Height; }
	float Height = 1;

	DESCRIBED(Drone)

private:
	// Never ends by itself. One coroutine lives on across the frames, so waiting again needs no
	// new one.
	Flow<> Blink()
	{
		for (;;)
		{
			Object().SetActive(true);
			co_await NextFrame();
		}
	}
};

} // namespace

DESCRIBE_DERIVED(Bell, Component)
DESCRIBE_DERIVED(Drone, Component, Camera)

TEST(Engine, AllocatesNothingInAFrameThatCreatesNothing)
{
	Engine engine({.Content = {Content}});
	for (int i = 0; i < 100; ++i)
	{
		Drone& drone = Scenes::Current().Create("drone").Add<Drone>();
		drone.Camera = Scenes::Current().Create("camera", &drone.Object());
	}
	// The first frames start the components and their flows, which may allocate, so they are run
	// before counting.
	engine.Frames(3);
	// Called for its effect of starting the count anew.
	CountAllocations();
	engine.Frames(10);
	EXPECT_EQ(CountAllocations(), 0);
	// Shows that the counter does notice an allocation.
	Scenes::Current().Create("new");
	EXPECT_GT(CountAllocations(), 0);
}

TEST(Engine, RunsServicesAndScenesUntilItsEnd)
{
	// Declared outside the block because the engine's end still writes to it through the service
	// and the component.
	std::string told;
	{
		Engine engine({.Content = {Content}});
		engine.Services().BindInstance(told);
		engine.Services().Bind<Metronome>().Single();
		engine.Start();
		Scenes::Current().Create("bell").Add<Bell>(&engine.Services());
		engine.Frames(2, 0.01f);
	}
	// Lower case is the service, upper case the component. Each frame gives U t L l, and one fixed
	// tick falls between the two short frames. At the end the service is disposed of before the
	// component is destroyed.
	EXPECT_EQ(told, "iUtLlfUtLldD");
}

TEST(Engine, RunsNoFrameOnceTheGameHasQuit)
{
	Engine engine({.Content = {Content}});
	engine.Start();
	Flows flows;
	int frames = 0;
	// The counter is a parameter and not a capture: the lambda is a temporary that is gone while
	// the coroutine runs on, and a capture would go with it.
	flows.Start([](int& frames) -> Flow<> {
		for (;; co_await NextFrame())
			if (++frames == 4)
				AppLife::Current().Quit();
	}(frames));
	engine.Frames(10);
	engine.Frames(1);
	EXPECT_EQ(frames, 4);
}

TEST(Engine, IsNewForEachTest)
{
	for (int run = 0; run < 3; ++run)
	{
		Engine engine({.Content = {Content}});
		// From the second run on, this would find the 1 saved below if preferences outlived their
		// engine; the same goes for the bell.
		EXPECT_EQ(Preferences::Current().Plain.GetInt("Runs", 0), 0);
		EXPECT_EQ(Scenes::Current().FindObject("bell"), nullptr);
		Preferences::Current().Plain.SetInt("Runs", 1);
		Scenes::Current().Create("bell");
		Scenes::Current().Load("Yard");
	}
}

TEST(Engine, FindsTheContentOfTheProject)
{
	// Holds when the tests are started in the project's own folder, as the relative paths above
	// also require.
	EXPECT_EQ(FindContentFolder(), std::filesystem::current_path() / "content");
}
