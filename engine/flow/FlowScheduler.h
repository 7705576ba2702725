#pragma once

#include "engine/flow/FlowQueue.h"

#include <memory>
#include <vector>

namespace rooftop {

class TaskState;

// Runs all flows of the context on its frame loop.
class FlowScheduler
{
public:
	static FlowScheduler& Current();

	FlowScheduler();
	~FlowScheduler();

	// Logs the task's failure at the end of the frame, unless someone has awaited it by then.
	void ReportUnlessAwaited(std::shared_ptr<TaskState> failed) { _failed.push_back(std::move(failed)); }

private:
	void Report();

	FrameLoop& _frame = FrameLoop::Current();
	std::vector<std::shared_ptr<TaskState>> _failed;

public:
	FlowQueue PhysicsSteps{_frame, FramePhase::PhysicsFlows, FlowQueue::Turn::NextPass};
	FlowQueue Tasks{_frame, FramePhase::Tasks, FlowQueue::Turn::NextFrame};
	FlowQueue Routines{_frame, FramePhase::Routines, FlowQueue::Turn::NextFrame};
	FlowQueue AfterLateUpdate{_frame, FramePhase::AfterLateUpdate, FlowQueue::Turn::NextPass};
	FlowQueue EndOfFrame{_frame, FramePhase::EndOfFrame, FlowQueue::Turn::NextPass};
};

} // namespace rooftop
