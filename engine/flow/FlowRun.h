#pragma once

#include "engine/flow/TaskState.h"

#include <coroutine>
#include <cstdint>

namespace rooftop {

class Flows;

// A flow that was started, with all that is nested in it: the moving part of a task.
class FlowRun
{
public:
	FlowRun(TaskState& task, Flows& owner);
	FlowRun(const FlowRun&) = delete;

	// Runs the flow up to its first wait. It keeps its task alive until it has ended.
	void Start(std::coroutine_handle<> flow);

	// Runs it on to the next wait, or to its end.
	void Step();

	// It never goes on. A step that is running reaches its next wait first; then the memory goes, the nested flows' too.
	void Stop();

	// Its wait is over when its phase comes.
	void Hurry()
	{
		if (_waitsIn)
			_waitsIn->Hurry(*this);
	}

	// For what a flow awaits: who runs next, without waiting. Nobody ends the run.
	void GoOnWith(std::coroutine_handle<> next)
	{
		_current = next;
		_goesOn = next != nullptr;
	}

private:
	friend class Flows;
	friend class TimeHeap;
	friend class WaitList;

	void End();

	std::coroutine_handle<> _current; // the innermost of the nested flows
	WaitPlace* _waitsIn = nullptr;
	std::uint32_t _place = 0; // there
	bool _goesOn = false;
	bool _isStepping = false;
	bool _isStopped = false;

	std::coroutine_handle<> _outermost;
	TaskState& _task;
	std::shared_ptr<TaskState> _keepsAlive;

	Flows* _owner;
	FlowRun* _previous = nullptr; // of the same owner
	FlowRun* _next = nullptr;
};

} // namespace rooftop
