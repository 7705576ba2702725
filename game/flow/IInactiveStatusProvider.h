#pragma once

#include "base/events/Property.h"

namespace rooftop {

// Whether the player does nothing at all, though he could.
class IInactiveStatusProvider
{
public:
	virtual ~IInactiveStatusProvider() = default;

	virtual const Property<bool>& IsInactive() const = 0;
};

} // namespace rooftop
