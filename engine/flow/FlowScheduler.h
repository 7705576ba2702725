#pragma once

#include "base/Context.h"
#include "engine/flow/FlowQueue.h"

#include <memory>
#include <vector>

namespace rooftop {

class TaskState;

// Runs all flows of the context on its frame loop.
class FlowScheduler
{
public:
	static FlowScheduler& Current()
	{
		return _latest && _latest->_context == &Context::Current() ? *_latest : Find();
	}

	FlowScheduler();
	~FlowScheduler();

	// The queue of a phase in which flows go on.
	FlowQueue& QueueOf(FramePhase phase) { return *_queues[static_cast<std::size_t>(phase)]; }

	// Logs the task's failure at the end of the frame, unless someone has awaited it by then.
	void ReportUnlessAwaited(std::shared_ptr<TaskState> failed) { _failed.push_back(std::move(failed)); }

private:
	static FlowScheduler& Find();
	void Report();

	static inline FlowScheduler* _latest = nullptr; // spares each wait the search in the context
	const Context* _context = &Context::Current();

	std::unique_ptr<FlowQueue> _queues[static_cast<std::size_t>(FramePhase::Count)];
	std::vector<std::shared_ptr<TaskState>> _failed;
};

} // namespace rooftop
