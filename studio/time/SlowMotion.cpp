/*
 * The two waits add up unscaled frame time but skip frames in which the game's clock stands still.
 * A slow motion changes its own scale at once or frame by frame, and hands each real change to the
 * time scale service, which weighs it against the others.
 */
#include "studio/time/SlowMotion.h"

#include "base/maths/Maths.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "studio/time/TimeScaleService.h"

#include <algorithm>

namespace rooftop {

static Clock& GameClock() { return FrameLoop::Current().Time(); }

Flow<> RealSecondsOfPlay(float seconds)
{
	for (float time = 0; time < seconds;)
	{
		co_await NextFrame();
		if (GameClock().TimeScale() > 0)
			time += GameClock().UnscaledDeltaTime();
	}
}

Flow<> RealLerpOfPlay(float seconds, std::function<void(float part)> act)
{
	for (float time = 0; time < seconds;)
	{
		act(time / seconds);
		co_await NextFrame();
		if (GameClock().TimeScale() > 0)
			time += GameClock().UnscaledDeltaTime();
	}
	act(1);
}

void SlowMotion::Set(float timeScale, float seconds, std::function<bool()> cancel)
{
	constexpr float Slowest = 0.001f; // at 0 it would be a pause, and hold its own owner, too
	timeScale = std::max(timeScale, Slowest);
	// Ends a change that is still under way, which would otherwise write over the new target in
	// the next frame.
	_flows.Stop();
	if (seconds > 0 && timeScale != _timeScale)
		_change = _flows.Start(GoTo(timeScale, seconds, std::move(cancel)));
	else
		GoTo(timeScale);
}

Flow<> SlowMotion::GoTo(float timeScale, float seconds, std::function<bool()> cancel)
{
	const float start = _timeScale;
	for (float time = 0; time <= seconds && !(cancel && cancel());)
	{
		co_await NextFrame();
		time += GameClock().UnscaledDeltaTime();
		// From 1 to 0.2 in 2 seconds, the scale is 0.8 after half a second. Once the time is up
		// the target is set exactly.
		GoTo(time < seconds ? Lerp(start, timeScale, time / seconds) : timeScale);
	}
}

void SlowMotion::GoTo(float timeScale)
{
	// The new scale is stored before the call, since Follow reads it back from this object.
	if (std::exchange(_timeScale, timeScale) != timeScale)
		TimeScaleService::Current().Follow(*this);
}

} // namespace rooftop
