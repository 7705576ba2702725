#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/FlowRun.h"

namespace rooftop {

// Waits for a phase of the frame.
class PhaseWait
{
public:
	explicit PhaseWait(FramePhase phase) : _phase(phase) {}

	bool await_ready() const noexcept { return false; }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> flow) const noexcept
	{
		flow.promise().Run->WaitFor(_phase);
	}

	void await_resume() const noexcept {}

private:
	FramePhase _phase;
};

// The same with a token. Once that is cancelled, the flow still goes on in its phase, with a
// CancelledException.
class CancellablePhaseWait : public PhaseWait
{
public:
	CancellablePhaseWait(FramePhase phase, CancellationToken token)
		: PhaseWait(phase), _token(std::move(token)) {}

	bool await_ready() const noexcept { return _token.IsCancelled(); }
	void await_resume() const { _token.ThrowIfCancelled(); }

private:
	CancellationToken _token;
};

} // namespace rooftop
