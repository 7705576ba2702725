/*
 * Moves the frame clocks on together when a frame begins, and checks the settings that callers may
 * change. Real time comes from the steady clock unless a set value replaces it, which then grows
 * by each frame's unscaled length.
 */
#include "engine/frame/Clock.h"

#include "base/Errors.h"

#include <cmath>

namespace rooftop {

void Clock::SetFixedDeltaTime(float seconds)
{
	// Negated so that NaN, which fails every comparison, is rejected too.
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

// Rounded, since frames of a sixtieth would be 59.999996 a second, and whoever counts whole ones got 59.
float Clock::FrameRate() const
{
	return _frameLength > 0 ? static_cast<float>(std::round(100 / _frameLength) / 100) : 0;
}

void Clock::BeginFrame(float seconds)
{
	constexpr int Frames = 8;
	// The first frame sets the average, later ones move it an eighth of the way: from 0.016, a
	// frame of 0.024 gives 0.017. The count must therefore go up only afterwards.
	_frameLength += _frameCount == 0 ? seconds : (seconds - _frameLength) / Frames;
	_unscaledDeltaTime = seconds;
	_deltaTime = seconds * _timeScale;
	_unscaledTime += _unscaledDeltaTime;
	_time += _deltaTime;
	++_frameCount;
	if (_setRealTime)
		*_setRealTime += seconds;
}

} // namespace rooftop
