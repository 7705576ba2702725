/*
 * Wakes flows in the order of their moments with a binary heap whose earliest entry stands in
 * front. Every waiting run knows its place in the array, so removing or hurrying one needs no
 * search, and `Put` keeps the two in step.
 */
#include "engine/flow/TimeHeap.h"

#include "engine/flow/FlowRun.h"

#include <limits>

namespace rooftop {

TimeHeap::~TimeHeap()
{
	for (Entry& entry : _entries)
		entry.Run->_waitsIn = nullptr;
}

void TimeHeap::Add(FlowRun& run, double moment)
{
	run._waitsIn = this;
	_entries.emplace_back();
	Settle(_entries.size() - 1, {moment, ++_lastNumber, &run});
}

void TimeHeap::Remove(FlowRun& run)
{
	run._waitsIn = nullptr;
	const Entry last = _entries.back();
	_entries.pop_back();
	// The last entry fills the gap, unless it was the removed one itself.
	if (last.Run != &run)
		Settle(run._place, last);
}

void TimeHeap::Hurry(FlowRun& run)
{
	// Minus infinity is up at any time, so the next `Resume` takes it.
	Settle(run._place, {-std::numeric_limits<double>::infinity(), ++_lastNumber, &run});
}

void TimeHeap::Resume(double now)
{
	while (!_entries.empty() && _entries.front().Moment <= now)
	{
		FlowRun& run = *_entries.front().Run;
		// Removed first, as going on may free the run or add it again.
		Remove(run);
		run.GoOn();
	}
}

void TimeHeap::Settle(std::size_t place, Entry entry)
{
	// Place 5, for example, has its parent at 2 and its children at 11 and 12.
	for (std::size_t parent; place > 0 && entry.IsBefore(_entries[parent = (place - 1) / 2]); place = parent)
		Put(place, _entries[parent]);
	for (std::size_t child; (child = 2 * place + 1) < _entries.size(); place = child)
	{
		if (child + 1 < _entries.size() && _entries[child + 1].IsBefore(_entries[child]))
			++child;
		if (!_entries[child].IsBefore(entry))
			break;
		Put(place, _entries[child]);
	}
	Put(place, entry);
}

void TimeHeap::Put(std::size_t place, const Entry& entry)
{
	_entries[place] = entry;
	entry.Run->_place = static_cast<std::uint32_t>(place);
}

} // namespace rooftop
