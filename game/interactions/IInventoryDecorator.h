#pragma once

#include "base/events/Property.h"

namespace rooftop {

// The amounts that counters show: what is still flying there doesn't count yet.
class IInventoryDecorator
{
public:
	virtual ~IInventoryDecorator() = default;

	virtual const Property<int>& Cash() const = 0;
	virtual const Property<int>& Toxin() const = 0;

	virtual void AddCash(int amount) = 0; // called when so much has arrived; never shows more than he owns
	virtual void Reset() = 0;             // called when everything has arrived
};

} // namespace rooftop
