#include "engine/flow/FlowScheduler.h"

#include "base/Context.h"
#include "engine/flow/TaskState.h"

namespace rooftop {

FlowScheduler& FlowScheduler::Current() { return Context::Current().Get<FlowScheduler>(); }

FlowScheduler::FlowScheduler()
{
	_frame.Add(FramePhase::Destruction, [this] { Report(); });
}

FlowScheduler::~FlowScheduler() { Report(); }

void FlowScheduler::Report()
{
	for (const auto& task : _failed)
		if (!task->IsAwaited)
			task->LogError();
	_failed.clear();
}

} // namespace rooftop
