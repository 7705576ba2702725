#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"
#include "engine/flow/FlowScheduler.h"
#include "engine/flow/Task.h"

// What a flow can wait for: `co_await NextFrame();`. The wait says where in the frame the flow goes on. Waits are values
// and may be awaited again and again.

namespace rooftop {

// A point of the frame.
class PhaseWait
{
public:
	explicit PhaseWait(FramePhase phase) : _phase(phase) {}

	bool await_ready() const noexcept { return false; }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> flow) const noexcept { flow.promise().Run->WaitFor(_phase); }

	void await_resume() const noexcept {}

private:
	FramePhase _phase;
};

// One that a token can end. The flow still goes on at the same point of the frame, with a CancelledException.
class CancellablePhaseWait : public PhaseWait
{
public:
	CancellablePhaseWait(FramePhase phase, CancellationToken token) : PhaseWait(phase), _token(std::move(token)) {}

	bool await_ready() const noexcept { return _token.IsCancelled(); }
	void await_resume() const { _token.ThrowIfCancelled(); }

private:
	CancellationToken _token;
};

// Seconds of one of the clocks.
class TimeWait
{
public:
	using Clock = void (FlowQueue::*)(FlowRun&, double seconds);

	TimeWait(FramePhase phase, Clock clock, double seconds)
		: _phase(phase), _clock(clock), _seconds(seconds) {}

	bool await_ready() const noexcept { return false; }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> flow) const
	{
		(FlowScheduler::Current().QueueOf(_phase).*_clock)(*flow.promise().Run, _seconds);
	}

	void await_resume() const noexcept {}

private:
	FramePhase _phase;
	Clock _clock;
	double _seconds;
};

class CancellableTimeWait : public TimeWait
{
public:
	CancellableTimeWait(FramePhase phase, Clock clock, double seconds, CancellationToken token)
		: TimeWait(phase, clock, seconds), _token(std::move(token)) {}

	bool await_ready() const noexcept { return _token.IsCancelled(); }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> flow)
	{
		TimeWait::await_suspend(flow);
		_hurry = _token.Register([run = flow.promise().Run] { run->Hurry(); });
	}

	void await_resume()
	{
		_hurry.End();
		_token.ThrowIfCancelled();
	}

private:
	CancellationToken _token;
	Subscription _hurry;
};

// Routines: after the components' updates and the services' ticks. Even 0 seconds take a frame.
inline PhaseWait NextFrame() { return PhaseWait(FramePhase::Routines); }
inline TimeWait Seconds(double seconds) { return {FramePhase::Routines, &FlowQueue::AddForSeconds, seconds}; }
inline TimeWait RealSeconds(double seconds) { return {FramePhase::Routines, &FlowQueue::AddForRealSeconds, seconds}; }
Flow<> Frames(int count);

// Goes on at once if the condition holds; otherwise it is tested once a frame.
template<class Condition>
Flow<> Until(Condition condition)
{
	for (bool holds = condition(); !holds; holds = condition())
		co_await NextFrame();
}

// Tasks: before the routines. A token ends each of these waits with a CancelledException, which ends the task quietly
// unless someone catches it. Delays count whole milliseconds, what is left is cut off.
inline CancellablePhaseWait NextUpdate(CancellationToken token = {}) { return {FramePhase::Tasks, std::move(token)}; }
CancellableTimeWait Delay(float seconds, CancellationToken token = {});
CancellableTimeWait RealDelay(float seconds, CancellationToken token = {});
Flow<> Updates(int count, CancellationToken token = {});

template<class Condition>
Flow<> UpdatesUntil(Condition condition, CancellationToken token = {})
{
	for (bool holds = condition(); !holds; holds = condition())
		co_await NextUpdate(token);
}

// Other points of the frame, perhaps still of this one.
inline CancellablePhaseWait NextPhysicsStep(CancellationToken token = {}) { return {FramePhase::PhysicsFlows, std::move(token)}; }
inline CancellablePhaseWait AfterLateUpdate(CancellationToken token = {}) { return {FramePhase::AfterLateUpdate, std::move(token)}; }
inline PhaseWait EndOfFrame() { return PhaseWait(FramePhase::EndOfFrame); }

// Which of two tasks ends first, however it ends: 0 or 1. The other one goes on.
Flow<int> FirstOf(Task<> first, Task<> second);

} // namespace rooftop
