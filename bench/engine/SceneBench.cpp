/*
 * Times what objects cost in a frame, first without and then with an Update, and what it costs to
 * copy an object with 20 components. The spinners join the idle objects already in the scene, so
 * the second figure covers 20,000 objects, half of them with an Update. Its peer goes through
 * plain virtual calls and shows the bare price of the loop.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"

#include <memory>
#include <vector>

using namespace rooftop;

namespace {

class Spinner : public Component
{
public:
	float Angle = 0;
	void Update() override { Angle += 1; }
	DESCRIBED(Spinner)
};

class Idle : public Component
{
public:
	float Angle = 0;
	DESCRIBED(Idle)
};

// As much as a component of the game has on average.
class Part : public Component
{
public:
	float Weight = 1;
	Vector3 Offset;
	bool IsLoud = false;
	std::string Sound;
	List<int> Levels;
	Ref<Part> Next;
	void WhenEnabled() override { Weight += 1; }
	DESCRIBED(Part)
};

struct Peer
{
	// The peers are deleted through this base, which needs a virtual destructor.
	virtual ~Peer() = default;
	virtual void Update() = 0;
};

struct PlainSpinner : Peer
{
	float Angle = 0;
	void Update() override { Angle += 1; }
};

// A second class, so that the compiler can't replace the virtual calls.
struct PlainCounter : Peer
{
	int Count = 0;
	void Update() override { ++Count; }
};

} // namespace

DESCRIBE_DERIVED(Spinner, Component, Angle)
DESCRIBE_DERIVED(Idle, Component, Angle)
DESCRIBE_DERIVED(Part, Component, Weight, Offset, IsLoud, Sound, Levels, Next)

BENCH(Scenes)
{
	Context fresh;
	Scenes& scenes = Scenes::Current();
	FrameLoop& frame = FrameLoop::Current();

	std::vector<std::unique_ptr<Peer>> peers;
	for (int i = 0; i < 10'000; ++i)
	{
		scenes.Create("idle").Add<Idle>();
		peers.push_back(std::make_unique<PlainSpinner>());
	}
	peers.push_back(std::make_unique<PlainCounter>());
	Measure("a frame with 10,000 objects without hooks", [&] { frame.RunFrame(0.001f); });

	for (int i = 0; i < 10'000; ++i)
		scenes.Create("spinner").Add<Spinner>();
	Compare("a frame with 10,000 updates (peer: a loop of virtual calls)", [&] { frame.RunFrame(0.001f); },
		[&] {
			for (const auto& peer : peers)
				peer->Update();
		});
}

BENCH(Templates)
{
	Context fresh;
	Scenes& scenes = Scenes::Current();
	SceneObject& original = scenes.Create("unit");
	for (int i = 0; i < 20; ++i)
	{
		Part& part = original.Add<Part>();
		part.Sound = "stepOnTheGround";
		part.Levels = {1, 2, 3};
		// Refers to a Part on the same object, so copying also meets a reference that points into
		// the template itself.
		part.Next = original.Find<Part>();
	}
	Measure("instantiate 1,000 templates of 20 components, for each component", [&] {
		for (int i = 0; i < 1'000; ++i)
			scenes.Instantiate(original).Destroy();
		// Part of the measurement, so that whatever Destroy leaves for the frame is paid here and
		// doesn't pile up between runs.
		FrameLoop::Current().RunFrame(0);
	}, 20'000);
}
