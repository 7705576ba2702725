#pragma once

#include "base/records/Polymorphic.h"

#include <span>

namespace rooftop {

class IUnit;
struct DamageAttribute;

// An authored test of a unit.
class IUnitCondition : public Polymorphic
{
public:
	virtual bool IsPassed(const IUnit& unit) const = 0;
};

// Whether a hit with these attributes reaches a unit that can't be hit otherwise.
class ICanPierceDamageCondition : public Polymorphic
{
public:
	virtual bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const = 0;
};

} // namespace rooftop
