#include "engine/frame/Clock.h"

#include "base/Errors.h"

namespace rooftop {

void Clock::SetFixedDeltaTime(float seconds)
{
	if (!(seconds > 0))
		throw ArgumentOutOfRangeException("The physics step must last longer than 0 seconds.", "seconds");
	_fixedDeltaTime = seconds;
}

double Clock::RealTime() const
{
	if (_setRealTime)
		return *_setRealTime;
	return std::chrono::duration<double>(std::chrono::steady_clock::now() - _start).count();
}

void Clock::SetTimeScale(float scale)
{
	if (!(scale >= 0))
		throw ArgumentOutOfRangeException("The time scale can't be negative.", "scale");
	_timeScale = scale;
}

void Clock::BeginFrame(float seconds)
{
	_unscaledDeltaTime = seconds;
	_deltaTime = seconds * _timeScale;
	_unscaledTime += _unscaledDeltaTime;
	_time += _deltaTime;
	++_frameCount;
	if (_setRealTime)
		*_setRealTime += seconds;
}

} // namespace rooftop
