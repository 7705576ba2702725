#pragma once

#include "base/Describe.h"

namespace rooftop {

struct AnalyticEventLogState
{
	Map<std::string, int> EventLog = Empty; // how often each event was logged

	DESCRIBED(AnalyticEventLogState)
};

} // namespace rooftop
