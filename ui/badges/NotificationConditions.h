#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

// When badges may show something. Nothing in the game asks this.
struct NotificationConditions
{
	static bool AlwaysTrue() { return true; }
	static bool MissionsEnabled() { return false; }
	static DateTime MissionsAvailableTime() { return DateTime::Now(); }

	DESCRIBED(NotificationConditions)
};

} // namespace rooftop
