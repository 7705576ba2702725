#pragma once

#include "engine/flow/TimeHeap.h"
#include "engine/flow/WaitList.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

// The flows that go on in one phase of the frame.
class FlowQueue
{
public:
	// What a flow waits for that awaits the phase itself.
	enum class Turn
	{
		NextPass,  // perhaps still in this frame
		NextFrame, // never in this one, even if the phase is yet to come
	};

	FlowQueue(FrameLoop& frame, FramePhase phase, Turn turn);

	void Add(FlowRun& run) { ListOf(NextPass()).Add(run); }

	// Goes on in the first pass in which the time is up. Even 0 seconds take a turn.
	void AddForSeconds(FlowRun& run, double seconds);
	void AddForRealSeconds(FlowRun& run, double seconds);

private:
	std::int64_t NextPass() const { return _turn == Turn::NextFrame ? _clock.FrameCount() + 1 : _nextPass; }
	WaitList& ListOf(std::int64_t pass) { return _lists[pass & 1]; }
	void Resume();

	const FramePhase _phase;
	const Clock& _clock;
	const Turn _turn;
	std::int64_t _nextPass = 0;
	WaitList _lists[2]; // of the passes with even and odd numbers
	TimeHeap _scaled;
	TimeHeap _unscaled;
};

} // namespace rooftop
