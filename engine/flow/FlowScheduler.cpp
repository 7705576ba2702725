/*
 * Gives some phases of the frame loop a queue of flows and collects failed tasks, which it logs in
 * the destruction phase.
 */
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
	using enum FlowQueue::Turn;
	FrameLoop& frame = FrameLoop::Current();
	auto add = [&](FramePhase phase, FlowQueue::Turn turn) {
		_queues[static_cast<std::size_t>(phase)] = std::make_unique<FlowQueue>(frame, phase, turn);
	};
	// The other phases have no queue, so `QueueOf` must not be asked for them.
	add(PhysicsFlows, NextPass);
	add(Tasks, NextFrame);
	add(Routines, NextFrame);
	add(AfterLateUpdate, NextPass);
	add(EndOfFrame, NextPass);
	frame.Add(Destruction, [this] { Report(); });
}

FlowScheduler::~FlowScheduler()
{
	_latest = nullptr;
	Report();
}

void FlowScheduler::Report()
{
	// Checked only now, so a flow that has awaited the task since its failure keeps it out of the
	// log.
	for (const auto& task : _failed)
		if (!task->IsAwaited)
			task->LogError();
	_failed.clear();
}

} // namespace rooftop
