#include "engine/flow/Flows.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/flow/FlowScheduler.h"

namespace rooftop {

Flows::~Flows() { SetActive(false); }

void Flows::Stop()
{
	while (_first)
		_first->_task.Stop();
}

void Flows::SetActive(bool isActive)
{
	_isActive = isActive;
	if (!isActive)
		Stop();
}

bool Flows::CanStart(std::source_location flow) const
{
	if (!_isActive)
		Log::Current().Write(LogType::Warning, "The flow was not started: its owner is inactive.", FlowName(flow), flow);
	return _isActive;
}

void Flows::Add(FlowRun& run)
{
	run._previous = std::exchange(_last, &run);
	(run._previous ? run._previous->_next : _first) = &run;
}

void Flows::Remove(FlowRun& run)
{
	(run._previous ? run._previous->_next : _first) = run._next;
	(run._next ? run._next->_previous : _last) = run._previous;
	run._owner = nullptr;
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
