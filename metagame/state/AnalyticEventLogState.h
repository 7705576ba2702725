#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct AnalyticEventLogState
{
	Map<std::string, int> EventLog = Empty; // how often each event was logged

	DESCRIBED(AnalyticEventLogState)
};

} // namespace rooftop
