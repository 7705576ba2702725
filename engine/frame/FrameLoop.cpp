/*
 * Runs the steps of a frame phase by phase, in the order of the enum. The clock begins the frame,
 * the physics phases repeat for each fixed step that the scaled time holds, and those from Input
 * on run once. Discarded things are freed last. An exception ends only the step that threw it.
 */
#include "engine/frame/FrameLoop.h"

#include "base/Context.h"
#include "base/Log.h"

namespace rooftop {

namespace {

// After a longer frame the rest of its time gets no physics, so that slow steps can't pile up more and more
// of them.
constexpr double MaxPhysicsTimePerFrame = 1.0 / 3;

} // namespace

FrameLoop& FrameLoop::Current() { return Context::Current().Get<FrameLoop>(); }

FrameLoop::~FrameLoop() { FreeDiscarded(); }

void FrameLoop::Add(FramePhase phase, std::function<void()> step)
{
	_steps[static_cast<std::size_t>(phase)].push_back(std::move(step));
}

void FrameLoop::RunFrame(float seconds)
{
	_clock.BeginFrame(seconds);
	RunPhysicsSteps();
	Run(FramePhase::Input, FramePhase::Count);
	FreeDiscarded();
}

void FrameLoop::RunPhysicsSteps()
{
	// Physics steps see the fixed step as delta time, so the frame's own is kept here and put back
	// afterwards.
	const float frameTime = _clock._deltaTime;
	_physicsTimeLeft += std::min<double>(frameTime, MaxPhysicsTimePerFrame);
	// With steps of 0.02 and 0.05 seconds left, two steps run and about 0.01 stays for the next
	// frame.
	while (_physicsTimeLeft >= _clock._fixedDeltaTime)
	{
		_clock._deltaTime = _clock._fixedDeltaTime;
		_physicsTimeLeft -= _clock._fixedDeltaTime;
		Run(FramePhase::PhysicsComponents, FramePhase::Input);
	}
	_clock._deltaTime = frameTime;
}

void FrameLoop::Run(FramePhase first, FramePhase end)
{
	// The size is read anew each round, so a step added to the running phase still runs in this
	// pass. Appending to a deque leaves references to its elements valid, even to the step that is
	// running.
	for (auto phase = static_cast<std::size_t>(first); phase < static_cast<std::size_t>(end); ++phase)
		for (std::size_t i = 0; i < _steps[phase].size(); ++i)
			Run(_steps[phase][i]);
}

void FrameLoop::Run(const std::function<void()>& step)
{
	try
	{
		step();
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), "frame loop");
	}
}

void FrameLoop::FreeDiscarded()
{
	// Moved out before it is freed, since a destructor may discard more and make the vector
	// reallocate. The loop then reaches the new ones too.
	for (std::size_t i = 0; i < _discarded.size(); ++i)
		Discarded(std::move(_discarded[i])).reset();
	_discarded.clear();
}

} // namespace rooftop
