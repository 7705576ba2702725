#pragma once

#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

class IGameMetricWriter
{
public:
	virtual ~IGameMetricWriter() = default;

	// Every consumer has seen the metric when this returns.
	virtual void WriteMetric(const IGameMetric& gameMetric) = 0;
};

} // namespace rooftop
