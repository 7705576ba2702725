#include "engine/frame/Clock.h"

#include "base/Errors.h"

#include <chrono>

namespace rooftop {

void Clock::SetFixedDeltaTime(float seconds)
{
	if (!(seconds > 0))
		throw ArgumentOutOfRangeException("The physics step must last longer than 0 seconds.", "seconds");
	_fixedDeltaTime = seconds;
}

double Clock::RealTime() const
{
	static const auto start = std::chrono::steady_clock::now();
	return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Clock::SetTimeScale(float scale)
{
	if (!(scale >= 0))
		throw ArgumentOutOfRangeException("The time scale can't be negative.", "scale");
	_timeScale = scale;
}

} // namespace rooftop
