/*
 * Leads a task from its start to its one outcome and wakes those who await it. The state keeps
 * itself alive while its flow exists, and the flow's run reports the end through `Finish`. `Stop`
 * sets the outcome at once, but a flow that is just running is freed only when it next suspends.
 * For the log, the state gathers the flows that an error has left.
 */
#include "engine/flow/TaskState.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "engine/flow/FlowRun.h"
#include "engine/flow/FlowScheduler.h"
#include "engine/flow/Flows.h"

namespace rooftop {

namespace {

TaskStatus StatusOf(const std::exception_ptr& error)
{
	if (!error)
		return TaskStatus::Succeeded;
	try
	{
		std::rethrow_exception(error);
	}
	catch (const CancelledException&)
	{
		return TaskStatus::Cancelled;
	}
	catch (...)
	{
		return TaskStatus::Failed;
	}
}

} // namespace

// One compiler calls it "void rooftop::Skill::Run(rooftop::Skill::Run(...)::...", another "Flow<> rooftop::Skill::Run()".
std::string FlowName(std::source_location flow)
{
	std::string name = flow.function_name();
	// Must come before the cut at the first parenthesis, which an anonymous namespace would
	// otherwise supply too early.
	for (std::string_view part : {"void ", "Flow<> ", "rooftop::", "{anonymous}::", "(anonymous namespace)::"})
		if (const std::size_t place = name.find(part); place != name.npos)
			name.erase(place, part.size());
	return name.substr(0, name.find('('));
}

void TaskState::Start(std::coroutine_handle<> flow, FlowRun& run, Flows& owner)
{
	_keepsAlive = shared_from_this();
	_flow = flow;
	_run = &run;
	// The flow can end or stop itself in its first step, so the task must be in the owner's list
	// before it runs.
	owner.Add(*this);
	run.Start(*this, flow);
}

void TaskState::Stop()
{
	if (Status != TaskStatus::Pending)
		return;
	Status = TaskStatus::Cancelled;
	Waiting.MoveTo(FlowScheduler::Current().QueueOf(FramePhase::Tasks));
	if (_owner)
		_owner->Remove(*this);
	// False while the flow is running: its run then calls `Finish` at the next wait.
	if (_run && _run->Stop())
		Finish();
}

void TaskState::Finish()
{
	const auto self = _keepsAlive ? std::exchange(_keepsAlive, nullptr) : shared_from_this(); // those who go on may drop it
	const TaskStatus status = StatusOf(Error);
	const bool isStopped = Status != TaskStatus::Pending;
	if (!isStopped)
		Status = status;
	// The flow's locals are gone before those who wait go on.
	FreeFlow();
	if (!isStopped)
		Waiting.Resume();
	if (status != TaskStatus::Failed)
		return;
	if (isStopped)
		LogError(); // whoever awaits it learns of its cancellation alone
	else if (!IsAwaited)
		FlowScheduler::Current().ReportUnlessAwaited(self);
}

void TaskState::FreeFlow()
{
	if (!_flow)
		return;
	if (_owner)
		_owner->Remove(*this);
	// The run stands in the flow's memory, so no wait may still point to it when that is freed.
	std::exchange(_run, nullptr)->LeaveWait();
	std::exchange(_flow, nullptr).destroy();
}

void TaskState::Check()
{
	IsAwaited = true;
	if (Status == TaskStatus::Cancelled)
		throw CancelledException();
	if (Error)
		std::rethrow_exception(Error);
}

void TaskState::NoteEscape(const std::exception_ptr& error, std::source_location flow)
{
	// The same error leaving an outer flow extends the list; a different one starts it anew.
	if (std::exchange(_escaped, error) != error)
		_escapedFrom.clear();
	_escapedFrom.push_back(flow);
	if (Status != TaskStatus::Pending)
		Error = error; // it was stopped in this very step, so none of its outer flows will catch this
}

// "Throw in Skill::Run"
void TaskState::LogError() const
{
	std::string flows;
	for (std::source_location flow : _escapedFrom)
		flows.append(flows.empty() ? "" : " in ").append(FlowName(flow));
	Log::Current().WriteException(Error, flows, _escapedFrom.empty() ? Place : _escapedFrom.front());
}

} // namespace rooftop
