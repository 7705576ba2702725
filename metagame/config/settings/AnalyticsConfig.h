#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Who ends a campaign mission at this level with no more slow frames is told to analytics as a player whose
// device does well.
struct GoodPerformanceDetectedEventConfig
{
	int CampignLevel = 0;
	int SlowFramRatioMax = 0; // percent

	DESCRIBED(GoodPerformanceDetectedEventConfig)
};

struct AnalyticsConfig
{
	Owned<GoodPerformanceDetectedEventConfig> GoodPerformanceDetectedEvent;
	int DesiredFirstSessionPlayTimeInSeconds = 1000;

	DESCRIBED(AnalyticsConfig)
};

} // namespace rooftop
