#include "engine/flow/FlowRun.h"

#include "engine/flow/Flows.h"

namespace rooftop {

FlowRun::FlowRun(TaskState& task, Flows& owner) : _task(task), _owner(&owner) {}

void FlowRun::Start(std::coroutine_handle<> flow)
{
	_keepsAlive = _task.shared_from_this();
	_current = _outermost = flow;
	_owner->Add(*this);
	Step();
}

void FlowRun::Step()
{
	_isStepping = true;
	do
	{
		_goesOn = false;
		_current.resume();
	}
	while (_goesOn && !_isStopped);
	_isStepping = false;
	if (_isStopped || !_current)
		End();
}

void FlowRun::Stop()
{
	if (_isStopped || !_keepsAlive)
		return;
	_isStopped = true;
	if (!_isStepping)
		End();
	else if (_owner)
		_owner->Remove(*this);
}

void FlowRun::End()
{
	const auto task = std::move(_keepsAlive); // it holds this run
	if (_waitsIn)
		_waitsIn->Remove(*this);
	if (_owner)
		_owner->Remove(*this);
	_outermost.destroy();
	task->Finish();
}

} // namespace rooftop
