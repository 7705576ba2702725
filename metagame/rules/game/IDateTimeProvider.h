#pragma once

#include "base/time/DateTime.h"

namespace rooftop {

// The clock of the rules.
class IDateTimeProvider
{
public:
	virtual ~IDateTimeProvider() = default;

	virtual DateTime UtcNow() const = 0;
};

} // namespace rooftop
