#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The resource "TechFunnelLoggerConfig". Without it nothing is logged.
struct TechFunnelLoggerConfig
{
	bool IsEnabled = false;
	DESCRIBED(TechFunnelLoggerConfig)
};

} // namespace rooftop
