#pragma once

#include "base/events/Event.h"

#include <span>

namespace rooftop {

struct UnitAttribute;

// The attributes that a unit has. To have one for a while, take `UnitChanges`: several may want the same.
class IUnitAttributesState
{
public:
	virtual ~IUnitAttributesState() = default;

	// After each change, once for a list.
	virtual const Event<>& OnAttributesChanged() const = 0;

	// In order of application. It is the live list: copy it before a loop that may end in a change.
	virtual std::span<const UnitAttribute> Attributes() const = 0;

	virtual bool Has(UnitAttribute attribute) const = 0;
	virtual bool HasAny(std::span<const UnitAttribute> attributes) const = 0;

	// What is there already, or isn't there, is passed over.
	virtual void TryApply(UnitAttribute attribute) = 0;
	virtual void TryApply(std::span<const UnitAttribute> attributes) = 0;
	virtual void TryRemove(UnitAttribute attribute) = 0;
	virtual void TryRemove(std::span<const UnitAttribute> attributes) = 0;

	// All off but those that follow from others.
	virtual void Reset() = 0;
};

} // namespace rooftop
