#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

// The resource "TechFunnelLoggerConfig". Without it nothing is logged.
struct TechFunnelLoggerConfig
{
	bool IsEnabled = false;
	DateTime LogToAttributionEndDateUtc; // only written to the log, since the steps are never sent

	DESCRIBED(TechFunnelLoggerConfig)
};

} // namespace rooftop
