/*
 * Connects a run's step with the scheduler's queues and its task's end.
 */
#include "engine/flow/FlowRun.h"

#include "engine/flow/FlowScheduler.h"
#include "engine/flow/TaskState.h"

namespace rooftop {

void FlowRun::JoinQueueOf(FramePhase phase) { FlowScheduler::Current().QueueOf(phase).Add(*this); }

FramePhase FlowRun::EndStep()
{
	// Still `Runs` means that the flow suspended without naming a phase or another flow, as when
	// it awaits a task.
	if (_next == Runs)
		_next = Waits;
	else
		_task->Finish(); // frees this
	return FramePhase::Count;
}

} // namespace rooftop
