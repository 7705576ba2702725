/*
 * Drives a countdown's ticks and formats its text.
 */
#include "ui/effects/Countdown.h"

#include "base/text/Format.h"
#include "base/time/Duration.h"
#include "engine/flow/Waits.h"

namespace rooftop {

Flow<> Countdown::EverySecond(std::function<void()> tick)
{
	while (true)
	{
		tick();
		co_await RealSeconds(1);
	}
}

std::string Countdown::TextOf(Duration timeLeft)
{
	// Hours come from the total ticks, so that a day and two hours read "26:00:00", not
	// "02:00:00".
	return Format("{0:00}:{1:00}:{2:00}", timeLeft.Ticks() / Duration::TicksAnHour, timeLeft.Minutes(), timeLeft.Seconds());
}

} // namespace rooftop
