/*
 * Times 10,000 flows that go on in every frame, that await a new flow in every frame, or that just
 * wait, and the start of a flow that ends at once. Bare coroutines without a scheduler show the
 * least that resuming can cost. The flows and coroutines count through a reference to one local
 * counter, which therefore has to outlive them.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"

using namespace rooftop;

namespace {

constexpr int Count = 10'000;

Flow<> CountFrames(int& frames)
{
	for (;;)
	{
		++frames;
		co_await NextFrame();
	}
}

// At 0.01 seconds a frame this lasts 100 billion frames, so no sleeper wakes during a measurement.
Flow<> Sleep() { co_await Seconds(1e9); }

Flow<> Turn(int& frames)
{
	++frames;
	co_await NextFrame();
}

Flow<> NestEveryFrame(int& frames)
{
	for (;;)
		co_await Turn(frames);
}

struct Bare
{
	struct promise_type
	{
		Bare get_return_object() { return {std::coroutine_handle<promise_type>::from_promise(*this)}; }
		std::suspend_always initial_suspend() noexcept { return {}; }
		std::suspend_always final_suspend() noexcept { return {}; }
		void return_void() {}
		void unhandled_exception() {}
	};
	// A plain handle without a destructor: copies share one coroutine, and whoever holds the last
	// one has to call destroy, as the end of the benchmark does.
	std::coroutine_handle<promise_type> Frame;
};

Bare CountResumes(int& resumes)
{
	for (;;)
	{
		++resumes;
		co_await std::suspend_always();
	}
}

struct Engine
{
	// Comes first, because the two references below are taken from what is current once it exists.
	// It is also destroyed last, after Owner.
	Context Fresh;
	FrameLoop& Frame = FrameLoop::Current();
	FlowScheduler& Scheduler = FlowScheduler::Current();
	Flows Owner;
};

} // namespace

BENCH(Flows)
{
	int frames = 0;
	std::vector<Bare> bare;
	for (int i = 0; i < Count; ++i)
		bare.push_back(CountResumes(frames));
	auto resumeBare = [&] {
		for (Bare& one : bare)
			one.Frame.resume();
	};
	{
		Engine engine;
		for (int i = 0; i < Count; ++i)
			engine.Owner.Start(CountFrames(frames));
		Compare("go on with 10,000 flows (peer: resume bare coroutines)", [&] { engine.Frame.RunFrame(0.01f); },
			resumeBare);
	}
	{
		Engine engine;
		for (int i = 0; i < Count; ++i)
			engine.Owner.Start(NestEveryFrame(frames));
		Measure("await a new flow in every frame, per flow", [&] { engine.Frame.RunFrame(0.01f); }, Count);
	}
	Engine idle;
	Engine engine;
	for (int i = 0; i < Count; ++i)
		engine.Owner.Start(Sleep());
	Compare("a frame in which 10,000 flows only wait (peer: without flows)",
		[&] { engine.Frame.RunFrame(0.01f); }, [&] { idle.Frame.RunFrame(0.01f); });
	// No frame runs here, so the flow has to reach its end within Start.
	Measure("start a flow and run it to its end", [&] { engine.Owner.Start(Frames(0)); });
	for (Bare& one : bare)
		one.Frame.destroy();
}
