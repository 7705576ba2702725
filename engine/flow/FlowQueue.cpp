#include "engine/flow/FlowQueue.h"

namespace rooftop {

FlowQueue::FlowQueue(FrameLoop& frame, FramePhase phase, Turn turn) : _clock(frame.Time()), _turn(turn)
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
	const std::int64_t pass = _turn == Turn::NextFrame ? _clock.FrameCount() : _nextPass++;
	_lists[pass & 1].Resume();
	_scaled.Resume(_clock.Time());
	_unscaled.Resume(_clock.UnscaledTime());
}

} // namespace rooftop
