#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"

// A small game on the engine alone, to be read like a manual: twenty lanterns burn on a roof until the wind comes up.
// Its scene and its template stand in tests/content/festival.

using namespace rooftop;

namespace {

class Lantern;

// What others may want to hear of.
struct LanternOutSignal
{
	Ref<Lantern> Source;
};

// A service, behind the interface that its users know.
struct IWind
{
	virtual ~IWind() = default;
	virtual bool IsStrong() const = 0;
};

class Wind : public IWind
{
public:
	bool IsStrong() const override { return _strength > 5; }

	// A task that can be cancelled at each of its waits.
	Flow<> Rise(CancellationToken token)
	{
		for (;;)
		{
			co_await Delay(0.1f, token);
			++_strength;
		}
	}

private:
	int _strength = 0;
};

// A component: its public members are authored in the template, its services come from the container.
class Lantern : public Component
{
public:
	float FlickerTime = 1;
	Ref<SceneObject> Flame;

	void Construct(const IWind& wind, SignalBus& signals)
	{
		_wind = &wind;
		_signals = &signals;
	}

	void WhenEnabled() override { Flows().Start(Burn()); }

	DESCRIBED(Lantern)

private:
	// A routine. It waits, awaits another one, and stops itself.
	Flow<> Burn()
	{
		for (;;)
		{
			co_await Flicker();
			if (_wind->IsStrong())
				GoOut();
		}
	}

	Flow<> Flicker()
	{
		Flame->SetLocalScale(Vector3::One * 0.8f);
		co_await Seconds(FlickerTime);
		Flame->SetLocalScale(Vector3::One);
		co_await NextFrame();
	}

	void GoOut()
	{
		Flows().Stop();
		Flame->Destroy();
		_signals->Fire(LanternOutSignal{*this});
	}

	const IWind* _wind = nullptr;
	SignalBus* _signals = nullptr;
};

// Keeps the score, also for the next run.
class Scoreboard : public IInitialize
{
public:
	explicit Scoreboard(SignalBus& signals) : _signals(signals) {}

	void Initialize() override
	{
		_lanternOut = _signals.Subscribe<LanternOutSignal>([] {
			PreferenceEntries& saved = Preferences::Current().Plain;
			saved.SetInt("LanternsOut", saved.GetInt("LanternsOut") + 1);
		});
	}

private:
	SignalBus& _signals;
	Subscription _lanternOut;
};

} // namespace

DESCRIBE_DERIVED(Lantern, Component, FlickerTime, Flame)

TEST(Festival, LanternsBurnUntilTheWindComesUp)
{
	Engine engine({.Content = {"tests/content/festival"}});
	Container& services = engine.Services();
	services.Signals().Declare<LanternOutSignal>();
	services.Bind<Wind>().As<Wind, IWind>().Single();
	services.Bind<Scoreboard>().Single();
	engine.Start();

	Scenes& scenes = Scenes::Current();
	scenes.Load("Roof");
	engine.Frames(1);

	SceneObject& rope = *scenes.FindObject("Rope");
	std::shared_ptr<const Lantern> lantern = Assets::Current().Get<Lantern>("Lantern");
	for (int i = 0; i < 20; ++i)
	{
		Lantern& hung = scenes.Instantiate(*lantern, {.Parent = &rope, .Services = &services});
		hung.Object().SetLocalPosition({0, 0, 0.5f * i});
	}
	const Lantern& last = *rope.FindAllInChildren<Lantern>().back();
	EXPECT_EQ(last.Object().Position(), Vector3(9.5f, 3, 0)) << "the rope points to the right";

	Flows weather;
	CancellationSource calm;
	Task<> rising = weather.Start(services.Resolve<Wind>().Rise(calm.Token()));
	engine.Frames(30);
	calm.Cancel();
	engine.Frames(60);
	EXPECT_EQ(rising.Status(), TaskStatus::Cancelled);
	EXPECT_TRUE(last.Flame) << "a breeze does no harm";

	weather.Start(services.Resolve<Wind>().Rise({}));
	engine.Frames(60);
	EXPECT_FALSE(last.Flame);
	EXPECT_EQ(Preferences::Current().Plain.GetInt("LanternsOut"), 20);
}
