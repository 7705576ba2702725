#pragma once

#include "metagame/rules/metrics/IGameMetric.h"
#include "metagame/rules/progress/IProgressionCounterInfo.h"

#include <optional>

namespace rooftop {

// Turns one kind of metric into experience.
class IProgressionCounter : public IProgressionCounterInfo
{
public:
	// The experience that the metric earned, which may be 0; none if it doesn't count here.
	virtual std::optional<int> ConsumeMetric(const IGameMetric& metric) = 0;
};

} // namespace rooftop
