#include "engine/frame/FrameLoop.h"

#include "base/Context.h"
#include "base/Log.h"

namespace rooftop {

namespace {

// After a longer frame the rest of its time gets no physics, so that slow steps can't pile up more and more of them.
constexpr double MaxPhysicsTimePerFrame = 1.0 / 3;

FramePhase Next(FramePhase phase) { return static_cast<FramePhase>(static_cast<int>(phase) + 1); }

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
	for (FramePhase phase = FramePhase::Input; phase != FramePhase::Count; phase = Next(phase))
		Run(phase);
	FreeDiscarded();
}

void FrameLoop::RunPhysicsSteps()
{
	const float frameTime = _clock._deltaTime;
	_physicsTimeLeft += std::min<double>(frameTime, MaxPhysicsTimePerFrame);
	while (_physicsTimeLeft >= _clock._fixedDeltaTime)
	{
		_clock._deltaTime = _clock._fixedDeltaTime;
		_physicsTimeLeft -= _clock._fixedDeltaTime;
		for (FramePhase phase = FramePhase::PhysicsComponents; phase != FramePhase::Input; phase = Next(phase))
			Run(phase);
	}
	_clock._deltaTime = frameTime;
}

void FrameLoop::Run(FramePhase phase)
{
	auto& steps = _steps[static_cast<std::size_t>(phase)];
	for (std::size_t i = 0; i < steps.size(); ++i)
	{
		try
		{
			steps[i]();
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), "frame loop");
		}
	}
}

void FrameLoop::FreeDiscarded()
{
	for (std::size_t i = 0; i < _discarded.size(); ++i)
		Discarded(std::move(_discarded[i])).reset();
	_discarded.clear();
}

} // namespace rooftop
