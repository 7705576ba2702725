/*
 * Keeps waiting flows in a vector whose places are reused, each flow knowing its list and its
 * place there. Taking one out leaves a null, so the others keep their places and order. Resuming
 * walks the places in use and then sets the count back to 0, keeping the memory.
 */
#include "engine/flow/WaitList.h"

#include "engine/flow/FlowRun.h"
#include "engine/flow/FlowQueue.h"

namespace rooftop {

WaitList::~WaitList()
{
	for (std::uint32_t i = 0; i < _count; ++i)
		if (_places[i])
			_places[i]->_waitsIn = nullptr;
}

void WaitList::Add(FlowRun& run)
{
	// Growing to 2n + 1 works from an empty vector too: 0, 1, 3, 7 places.
	if (_count == _places.size()) [[unlikely]]
		Grow();
	run._waitsIn = this;
	run._place = _count;
	_places[_count++] = &run;
}

void WaitList::Remove(FlowRun& run)
{
	_places[run._place] = nullptr;
	run._waitsIn = nullptr;
}

FlowRun* WaitList::Take(std::uint32_t place)
{
	FlowRun* run = _places[place];
	if (run)
		run->_waitsIn = nullptr;
	return run;
}

void WaitList::Resume()
{
	for (std::uint32_t i = 0; i < _count; ++i)
		if (FlowRun* run = Take(i))
			run->GoOn();
	_count = 0;
}

void WaitList::Resume(FramePhase phase, WaitList& next)
{
	for (std::uint32_t i = 0; i < _count; ++i)
	{
		FlowRun* run = Take(i);
		if (!run)
			continue;
		FramePhase awaited = run->GoOnToPhase();
		// `next` must be another list, or the flow would run again in this same pass.
		if (awaited == phase)
			next.Add(*run);
		else if (awaited != FramePhase::Count)
			run->JoinQueueOf(awaited);
	}
	_count = 0;
}

void WaitList::MoveTo(FlowQueue& other)
{
	for (std::uint32_t i = 0; i < _count; ++i)
		if (_places[i])
			other.Add(*_places[i]);
	_count = 0;
}

// A function of its own, so that the code of the usual case stays short.
void WaitList::Grow() { _places.resize(2 * _places.size() + 1); }

} // namespace rooftop
