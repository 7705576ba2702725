#pragma once

#include "base/records/Polymorphic.h"

#include <span>

namespace rooftop {

struct DamageAttribute;

// An authored test of how a hit behaves.
class IDamageAttributeCondition : public Polymorphic
{
public:
	virtual bool IsPassed(std::span<const DamageAttribute> attributes) const = 0;
};

} // namespace rooftop
