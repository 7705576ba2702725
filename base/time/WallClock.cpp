/*
 * Tells the time and the zone's offset from the system, unless a value was set, which then takes
 * precedence.
 */
#include "base/time/WallClock.h"

#include "base/Context.h"

#include <chrono>
#include <ctime>

namespace rooftop {

static constexpr std::int64_t ticksUntil1970 = 719'162 * Duration::TicksADay;

WallClock& WallClock::Current() { return Context::Current().Get<WallClock>(); }

DateTime WallClock::UtcNow() const
{
	if (_utcNow)
		return *_utcNow;
	std::chrono::nanoseconds since1970 = std::chrono::system_clock::now().time_since_epoch();
	// The system clock counts from 1970 in nanoseconds, a hundred to a tick.
	return DateTime::FromTicks(ticksUntil1970 + since1970.count() / 100, DateTimeKind::Universal);
}

Duration WallClock::OffsetAt(DateTime universal) const
{
	if (_offset)
		return *_offset;
	// Whole seconds since 1970, negative before it, as localtime_r wants them.
	std::time_t seconds = (universal.Ticks() - ticksUntil1970) / Duration::TicksASecond;
	std::tm local{};
	localtime_r(&seconds, &local);
	return Duration::FromTicks(local.tm_gmtoff / 60 * Duration::TicksAMinute);
}

} // namespace rooftop
