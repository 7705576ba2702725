#pragma once

#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

// Carries a metric from its writer to those who hand it to the consumers.
struct GameMetricSignal
{
	IGameMetric GameMetric;
};

} // namespace rooftop
