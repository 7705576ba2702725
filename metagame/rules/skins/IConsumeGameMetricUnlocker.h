#pragma once

#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

// The unlockers that playing brings nearer.
class IConsumeGameMetricUnlocker
{
public:
	virtual ~IConsumeGameMetricUnlocker() = default;

	virtual bool ConsumeMetric(const IGameMetric& metric) = 0; // whether it counted
};

} // namespace rooftop
