#include "engine/flow/FlowScheduler.h"

#include "engine/flow/TaskState.h"

namespace rooftop {

FlowScheduler& FlowScheduler::Find()
{
	_latest = &Context::Current().Get<FlowScheduler>();
	return *_latest;
}

FlowScheduler::FlowScheduler()
{
	using enum FramePhase;
	FrameLoop& frame = FrameLoop::Current();
	for (FramePhase phase : {PhysicsFlows, AfterLateUpdate, EndOfFrame})
		_queues[static_cast<std::size_t>(phase)] = std::make_unique<FlowQueue>(frame, phase, FlowQueue::Turn::NextPass);
	for (FramePhase phase : {Tasks, Routines})
		_queues[static_cast<std::size_t>(phase)] = std::make_unique<FlowQueue>(frame, phase, FlowQueue::Turn::NextFrame);
	frame.Add(Destruction, [this] { Report(); });
}

FlowScheduler::~FlowScheduler()
{
	_latest = nullptr;
	Report();
}

void FlowScheduler::Report()
{
	for (const auto& task : _failed)
		if (!task->IsAwaited)
			task->LogError();
	_failed.clear();
}

} // namespace rooftop
