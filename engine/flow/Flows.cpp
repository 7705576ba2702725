/*
 * Ties running flows to an owner through a linked list that stands in the tasks themselves.
 * `Start` adds a task, its end or stop removes it, and deactivation stops whatever is left.
 * `Forget` does the same with an owner kept in the context.
 */
#include "engine/flow/Flows.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/flow/FlowScheduler.h"

namespace rooftop {

template Task<> Flows::Start(Flow<> flow);

Flows::~Flows() { SetActive(false); }

void Flows::Stop()
{
	// `TaskState::Stop` takes the task out of the list at once, even if its flow is still running,
	// so the loop moves on.
	while (_first)
		_first->Stop();
}

void Flows::SetActive(bool isActive)
{
	// Cleared before the stops, so that a flow started while others are being freed is refused.
	_isActive = isActive;
	if (!isActive)
		Stop();
}

bool Flows::CanStart(TaskState& task) const
{
	if (_isActive)
		return true;
	constexpr std::string_view message = "The flow was not started: its owner is inactive.";
	Log::Current().Write(LogType::Warning, message, FlowName(task.Place), task.Place);
	// Without a run this only marks the task as cancelled; the unstarted flow is freed by its
	// `Flow` object.
	task.Stop();
	return false;
}

void Flows::Add(TaskState& task)
{
	task._owner = this;
	task._previous = std::exchange(_last, &task);
	(task._previous ? task._previous->_next : _first) = &task;
}

void Flows::Remove(TaskState& task)
{
	(task._previous ? task._previous->_next : _first) = task._next;
	(task._next ? task._next->_previous : _last) = task._previous;
	task._owner = nullptr;
}

namespace {

struct OwnerlessFlows
{
	FlowScheduler& Scheduler = FlowScheduler::Current(); // outlives them
	rooftop::Flows Flows;
};

} // namespace

void Forget(Flow<> flow) { Context::Current().Get<OwnerlessFlows>().Flows.Start(std::move(flow)); }

} // namespace rooftop
