#pragma once

#include "base/DateTime.h"
#include "base/Describe.h"

namespace rooftop {

// How often something happened and when last.
struct LogEntry
{
	int Count = 0;
	DateTime LastTimestamp; // universal

	DESCRIBED(LogEntry)
};

} // namespace rooftop
