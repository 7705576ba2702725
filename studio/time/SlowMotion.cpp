#include "studio/time/SlowMotion.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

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

void SlowMotion::Set(float timeScale)
{
	const bool isPaused = GameClock().TimeScale() == 0;
	_timeScale = timeScale;
	if (!isPaused)
		GameClock().SetTimeScale(timeScale);
	if (!IsOn())
		_watch = _flows.Start(Watch());
}

void SlowMotion::TakeBack()
{
	if (IsOn() && GameClock().TimeScale() == _timeScale)
		GameClock().SetTimeScale(1);
	_flows.Stop();
}

// Whoever ends a pause doesn't know of the slow motion and sets full speed, so this sets the slow time scale again.
Flow<> SlowMotion::Watch()
{
	for (bool wasPaused = GameClock().TimeScale() == 0;;)
	{
		co_await NextFrame();
		const float now = GameClock().TimeScale();
		if (wasPaused && now == 1)
			GameClock().SetTimeScale(_timeScale);
		else if (now != 0 && now != _timeScale)
			co_return;
		wasPaused = now == 0;
	}
}

} // namespace rooftop
