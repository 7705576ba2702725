#pragma once

#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

// Something to do so many times. It goes on counting when it is reached.
class IGoal
{
public:
	virtual ~IGoal() = default;

	virtual bool ConsumeMetric(const IGameMetric& metric) = 0; // whether it counted
	virtual int Current() const = 0;
	virtual int Target() const = 0;
	virtual bool IsReached() const = 0;
};

} // namespace rooftop
