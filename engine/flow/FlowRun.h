#pragma once

#include "engine/flow/WaitPlace.h"
#include "engine/frame/FramePhase.h"

#include <coroutine>
#include <cstdint>

namespace rooftop {

class TaskState;

// The moving part of a flow that was started, with all that is nested in it. It stands in the memory of the
// outermost one, so that going on touches little else.
class FlowRun
{
public:
	FlowRun() = default;
	FlowRun(const FlowRun&) = delete;

	void Start(TaskState& task, std::coroutine_handle<> flow)
	{
		_task = &task;
		_current = flow;
		GoOn();
	}

	TaskState& Task() const { return *_task; }

	// Runs the flow on to its next wait, or to its end, which frees it.
	void GoOn()
	{
		if (FramePhase phase = GoOnToPhase(); phase != FramePhase::Count)
			JoinQueueOf(phase);
	}

	// Like `GoOn`, but the caller must add the flow to the queue of the phase that this answers, unless that is
	// `Count`.
	FramePhase GoOnToPhase()
	{
		do
		{
			_next = Runs;
			_current.resume();
		}
		while (_next == RunsNested);
		return _next < Waits ? static_cast<FramePhase>(_next) : EndStep();
	}

	// Answers whether the flow waits, so that it can be freed at once. A flow that is running is freed at its
	// next wait.
	bool Stop()
	{
		const bool isWaiting = _next <= Waits;
		_next = Stopped;
		return isWaiting;
	}

	void LeaveWait()
	{
		if (_waitsIn)
			_waitsIn->Remove(*this);
	}

	// Ends the flow's wait early: it goes on when its phase comes.
	void Hurry()
	{
		if (_waitsIn)
			_waitsIn->Hurry(*this);
	}

	// Called by what the flow awaits, with the phase in which the flow goes on.
	void WaitFor(FramePhase phase)
	{
		if (_next != Stopped)
			_next = static_cast<std::uint8_t>(phase);
	}

	// Called by what the flow awaits, with what runs next, without a wait. An empty handle ends the run.
	void GoOnWith(std::coroutine_handle<> next)
	{
		_current = next;
		if (_next != Stopped)
			_next = next ? RunsNested : Ended;
	}

private:
	friend class TimeHeap;
	friend class WaitList;

	// What comes next for the flow: a phase for which it waits, or one of these.
	enum Next : std::uint8_t
	{
		Waits = static_cast<std::uint8_t>(FramePhase::Count), // for something else
		Runs,
		RunsNested, // another of its flows
		Stopped,    // while it ran
		Ended,
	};

	void JoinQueueOf(FramePhase phase);
	FramePhase EndStep();

	std::coroutine_handle<> _current; // the innermost of the nested flows
	WaitPlace* _waitsIn = nullptr;
	std::uint32_t _place = 0; // its place in `_waitsIn`
	std::uint8_t _next = Waits;
	TaskState* _task = nullptr;
};

} // namespace rooftop
