#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/FlowScheduler.h"

#include <coroutine>

namespace rooftop {

// Waits until a clock has gone on for so many seconds, and then for a phase of the frame.
class TimeWait
{
public:
	using Clock = void (FlowQueue::*)(FlowRun& run, double seconds);

	TimeWait(FramePhase phase, Clock clock, double seconds) : _phase(phase), _clock(clock), _seconds(seconds) {}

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

// The same with a token. Once that is cancelled, the flow goes on when its phase comes, with a
// CancelledException.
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

} // namespace rooftop
