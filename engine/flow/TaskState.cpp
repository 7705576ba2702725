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

// The compiler calls it "void rooftop::Skill::Run(rooftop::Skill::Run(...)::...".
std::string_view FlowName(std::source_location flow)
{
	std::string_view name = flow.function_name();
	name = name.substr(0, name.find('('));
	for (std::string_view prefix : {"void ", "rooftop::"})
		if (name.starts_with(prefix))
			name.remove_prefix(prefix.size());
	return name;
}

void TaskState::Start(std::coroutine_handle<> flow, FlowRun& run, Flows& owner)
{
	_keepsAlive = shared_from_this();
	_flow = flow;
	_run = &run;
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
	if (_run && _run->Stop())
		Finish();
}

void TaskState::Finish()
{
	const auto self = shared_from_this(); // those who go on may drop it
	const TaskStatus status = StatusOf(Error);
	const bool isStopped = Status != TaskStatus::Pending;
	if (!isStopped)
		Status = status;
	FreeFlow();
	if (!isStopped)
		Waiting.Resume();
	if (status == TaskStatus::Failed && !IsAwaited)
		FlowScheduler::Current().ReportUnlessAwaited(self);
}

void TaskState::FreeFlow()
{
	if (!_flow)
		return;
	if (_owner)
		_owner->Remove(*this);
	std::exchange(_run, nullptr)->LeaveWait();
	std::exchange(_flow, nullptr).destroy();
	_keepsAlive = nullptr;
}

void TaskState::Check()
{
	IsAwaited = true;
	if (Status == TaskStatus::Cancelled)
		throw CancelledException();
	if (Error)
		std::rethrow_exception(Error);
}

void TaskState::LogError() const { Log::Current().WriteException(Error, FlowName(Place), Place); }

} // namespace rooftop
