#pragma once

#include "base/ids/ProgressionCounterId.h"

namespace rooftop {

struct IProgressionCounterConfig;

// What screens show of a counter: how often something happened and, as it is configured, what.
class IProgressionCounterInfo
{
public:
	virtual ~IProgressionCounterInfo() = default;

	virtual ProgressionCounterId Id() const = 0;
	virtual int Current() const = 0;
	virtual const IProgressionCounterConfig& Config() const = 0;
};

} // namespace rooftop
