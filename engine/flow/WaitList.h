#pragma once

#include "engine/flow/WaitPlace.h"

#include <vector>

namespace rooftop {

class FlowQueue;

// Flows that go on together, in the order in which they began to wait.
class WaitList final : public WaitPlace
{
public:
	WaitList() = default;
	WaitList(const WaitList&) = delete;
	~WaitList();

	void Add(FlowRun& run);
	void Remove(FlowRun& run) override;

	// Runs all of them on. None may be added meanwhile.
	void Resume();

	void MoveTo(FlowQueue& other);

private:
	std::vector<FlowRun*> _runs; // null where one was taken out
};

} // namespace rooftop
