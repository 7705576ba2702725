#pragma once

#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

// Hears of every metric, in the order in which the consumers are bound: skin unlockers, districts, battle
// pass. An error in one consumer keeps the metric from those behind it.
class IGameMetricConsumer
{
public:
	virtual ~IGameMetricConsumer() = default;

	virtual void ConsumeMetric(const IGameMetric& gameMetric) = 0;
};

} // namespace rooftop
