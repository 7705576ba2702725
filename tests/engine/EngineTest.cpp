#include "engine/Engine.h"

#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "engine/flow/Waits.h"
#include "engine/flow/Flows.h"
#include "engine/phone/HapticsStandIn.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

namespace {

const std::string Content = ROOFTOP_ROOT "/tests/content/engine";

// A service that lives with the engine and counts its calls.
class Metronome : public IInitialize, public ITick, public ILateTick, public IFixedTick, public IDisposable
{
public:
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
	void Construct(std::string& told) { _told = &told; }
	void Update() override { *_told += "U"; }
	void LateUpdate() override { *_told += "L"; }
	void WhenDestroyed() override { *_told += "D"; }
	DESCRIBED(Bell)

private:
	std::string* _told = nullptr;
};
DESCRIBE_DERIVED(Bell, Component)

} // namespace

TEST(Engine, RunsServicesAndScenesUntilItsEnd)
{
	std::string told;
	{
		Engine engine({.Content = {Content}});
		engine.Services().BindInstance(told);
		engine.Services().Bind<Metronome>().Single();
		engine.Start();
		Scenes::Current().Create("bell").Add<Bell>(&engine.Services());
		engine.Frames(2, 0.01f);
	}
	EXPECT_EQ(told, "iUtLlfUtLldD");
}

TEST(Engine, IsNewForEachTest)
{
	for (int run = 0; run < 3; ++run)
	{
		Engine engine({.Content = {Content}});
		EXPECT_EQ(Preferences::Current().Plain.GetInt("Runs", 0), 0);
		EXPECT_EQ(Scenes::Current().FindObject("bell"), nullptr);
		Preferences::Current().Plain.SetInt("Runs", 1);
		Scenes::Current().Create("bell");
		Scenes::Current().Load("Yard");
	}
}

TEST(Engine, FindsTheContentOfTheProject)
{
	EXPECT_EQ(FindContentFolder(), ROOFTOP_ROOT "/content");
}
