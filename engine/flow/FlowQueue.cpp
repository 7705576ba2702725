/*
 * Resumes the flows of one phase, from two alternating lists for those awaiting the phase and two
 * heaps for those awaiting a time.
 */
#include "engine/flow/FlowQueue.h"

namespace rooftop {

FlowQueue::FlowQueue(FrameLoop& frame, FramePhase phase, Turn turn)
	: _phase(phase), _clock(frame.Time()), _turn(turn)
{
	frame.Add(phase, [this] { Resume(); });
}

void FlowQueue::AddForSeconds(FlowRun& run, double seconds)
{
	if (seconds > 0)
		_scaled.Add(run, _clock.Time() + seconds);
	else
		Add(run);
}

void FlowQueue::AddForRealSeconds(FlowRun& run, double seconds)
{
	if (seconds > 0)
		_unscaled.Add(run, _clock.UnscaledTime() + seconds);
	else
		Add(run);
}

void FlowQueue::Resume()
{
	// What the flows add meanwhile is for the next pass, so it lands in the other list: pass 7
	// resumes list 1, additions go to list 0.
	const std::int64_t pass = _turn == Turn::NextFrame ? _clock.FrameCount() : _nextPass++;
	ListOf(pass).Resume(_phase, ListOf(pass + 1));
	_scaled.Resume(_clock.Time());
	_unscaled.Resume(_clock.UnscaledTime());
}

} // namespace rooftop
