#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

// A time that runs from a start. Entities start it and ask it.
struct TimerState
{
	bool IsStarted = false; // obsolete; `StartTime` tells
	DateTime StartTime;     // universal; the first moment of year 1 while it is stopped
	rooftop::Duration Duration;

	DESCRIBED(TimerState)
};

} // namespace rooftop
