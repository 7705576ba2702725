#pragma once

#include "base/time/DateTime.h"

#include <optional>

namespace rooftop {

// The device's clock and time zone. One a context; a test may stop it, set it and move it to another zone.
class WallClock
{
public:
	static WallClock& Current();

	DateTime UtcNow() const;

	// What the device's clocks show more than universal time, in whole minutes.
	Duration OffsetAt(DateTime universal) const;

	// From now on the clock shows this until it is set again.
	void SetUtcNow(DateTime universal) { _utcNow = universal; }
	void SetOffset(Duration offset) { _offset = offset; }

private:
	std::optional<DateTime> _utcNow;
	std::optional<Duration> _offset;
};

} // namespace rooftop
