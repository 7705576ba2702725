/*
 * Runs pauses, slow motion and their fades over one pile of time scales. Say time slows from 1 to
 * 0.3 and is then paused: the pile holds 1 and 0.3, the pause's release goes back to 0.3, and the
 * next reset to 1.
 */
#include "game/flow/time/TimeScaleService.h"

#include "base/maths/Maths.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

#include <algorithm>

namespace rooftop {

void TimeScaleService::ResetTimeScale() { SetAtOnce(Pop()); }

void TimeScaleService::ResetTimeScale(float unfreezeDuration, std::function<bool()> cancel)
{
	const float target = Pop();
	_change.Stop();
	_change.Start(Change(unfreezeDuration, target, std::move(cancel)));
}

void TimeScaleService::SetTimeScale(float freezeDuration, float timeScaleTarget, std::function<bool()> cancel)
{
	Push(timeScaleTarget);
	// Two fades at once would both write to the clock.
	_change.Stop();
	_change.Start(Change(freezeDuration, timeScaleTarget, std::move(cancel)));
}

void TimeScaleService::RequestPause(const TypeKey& requester)
{
	// Requesters are told apart by address, and one who asks twice is listed once, so a single
	// release is enough.
	if (!std::ranges::count(_pauseRequesters, &requester))
		_pauseRequesters.push_back(&requester);
	// Time is to stand still already, so a further requester adds no layer to the pile.
	if (_current == 0)
		return;
	Push(0);
	SetAtOnce(0);
}

void TimeScaleService::ReleasePauseRequest(const TypeKey& requester)
{
	if (std::erase(_pauseRequesters, &requester) > 0 && _pauseRequesters.empty())
		ResetTimeScale();
}

void TimeScaleService::ReleaseAll()
{
	if (_pauseRequesters.empty())
		return;
	_pauseRequesters.clear();
	ResetTimeScale();
}

void TimeScaleService::Push(float timeScale) { _timeScales.push_back(std::exchange(_current, timeScale)); }

float TimeScaleService::Pop()
{
	// With an empty pile, time goes back to normal speed.
	_current = 1;
	if (!_timeScales.empty())
	{
		_current = _timeScales.back();
		_timeScales.pop_back();
	}
	return _current;
}

void TimeScaleService::SetAtOnce(float timeScale)
{
	_change.Stop();
	FrameLoop::Current().Time().SetTimeScale(timeScale);
	OnTimeScaleChanged.Raise();
}

Flow<> TimeScaleService::Change(float duration, float target, std::function<bool()> cancel)
{
	Clock& clock = FrameLoop::Current().Time();
	const float start = clock.TimeScale();
	for (float elapsed = 0; elapsed <= duration && !(cancel && cancel());)
	{
		co_await NextFrame();
		// Unscaled time keeps the fade going even from a scale of 0, where scaled time would stand
		// still.
		elapsed += clock.UnscaledDeltaTime();
		// A duration of 0 still waits one frame, then sets the target without dividing by zero.
		clock.SetTimeScale(duration > 0 ? Lerp(start, target, elapsed / duration) : target);
	}
	OnTimeScaleChanged.Raise();
}

} // namespace rooftop
