#pragma once

#include "engine/flow/WaitPlace.h"

#include <cstddef>
#include <cstdint>
#include <vector>

namespace rooftop {

// Flows that wait for a moment, the earliest on top.
class TimeHeap final : public WaitPlace
{
public:
	TimeHeap() = default;
	TimeHeap(const TimeHeap&) = delete;
	~TimeHeap();

	void Add(FlowRun& run, double moment);
	void Remove(FlowRun& run) override;
	void Hurry(FlowRun& run) override;

	// Runs on those whose moment has come, in the order of their moments.
	void Resume(double now);

private:
	struct Entry
	{
		double Moment;
		std::uint64_t Number; // keeps those of one moment in the order in which they began to wait
		FlowRun* Run;

		bool IsBefore(const Entry& other) const
		{
			return Moment != other.Moment ? Moment < other.Moment : Number < other.Number;
		}
	};

	// Puts an entry where it belongs, at this place or above or below it.
	void Settle(std::size_t place, Entry entry);
	void Put(std::size_t place, const Entry& entry);

	std::vector<Entry> _entries;
	std::uint64_t _lastNumber = 0;
};

} // namespace rooftop
