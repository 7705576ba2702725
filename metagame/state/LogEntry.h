#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

// How often something happened and when last.
struct LogEntry
{
	int Count = 0;
	DateTime LastTimestamp; // universal

	DESCRIBED(LogEntry)
};

} // namespace rooftop
