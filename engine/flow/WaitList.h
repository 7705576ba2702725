#pragma once

#include "engine/flow/WaitPlace.h"
#include "engine/frame/FramePhase.h"

#include <cstdint>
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

	// Runs the flows on in a phase of the frame. Those who wait for that phase again join the list of its next pass.
	void Resume(FramePhase phase, WaitList& next);

	void MoveTo(FlowQueue& other);

private:
	FlowRun* Take(std::uint32_t place);
	void Grow();

	std::vector<FlowRun*> _places; // null where one was taken out
	std::uint32_t _count = 0;      // of the places in use
};

} // namespace rooftop
