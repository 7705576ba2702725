#include "engine/flow/WaitList.h"

#include "engine/flow/FlowQueue.h"
#include "engine/flow/FlowRun.h"

namespace rooftop {

WaitList::~WaitList()
{
	for (FlowRun* run : _runs)
		if (run)
			run->_waitsIn = nullptr;
}

void WaitList::Add(FlowRun& run)
{
	run._waitsIn = this;
	run._place = static_cast<std::uint32_t>(_runs.size());
	_runs.push_back(&run);
}

void WaitList::Remove(FlowRun& run)
{
	_runs[run._place] = nullptr;
	run._waitsIn = nullptr;
}

void WaitList::Resume()
{
	for (FlowRun*& place : _runs)
	{
		FlowRun* run = place;
		if (!run)
			continue;
		Remove(*run);
		run->Step();
	}
	_runs.clear();
}

void WaitList::MoveTo(FlowQueue& other)
{
	for (FlowRun* run : _runs)
		if (run)
			other.Add(*run);
	_runs.clear();
}

} // namespace rooftop
