#pragma once

#include "base/records/Polymorphic.h"

#include <span>

namespace rooftop {

struct UnitAttribute;

// An authored test of the attributes that a unit has.
class IAttributeCondition : public Polymorphic
{
public:
	virtual bool IsPassed(std::span<const UnitAttribute> attributes) const = 0;

	// Whether the result may depend on this attribute.
	virtual bool AsksFor(UnitAttribute attribute) const = 0;
};

} // namespace rooftop
