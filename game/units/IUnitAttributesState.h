#pragma once

#include "base/events/Event.h"

#include <span>

namespace rooftop {

struct UnitAttribute;

// The attributes that a unit has. To give it one for a while, use `UnitChanges`, since several may want the same.
class IUnitAttributesState
{
public:
	virtual ~IUnitAttributesState() = default;

	// Told after each change, and only once for a list of attributes.
	virtual const Event<>& OnAttributesChanged() const = 0;

	// In order of application. It is the live list: copy it before a loop that may end in a change.
	virtual std::span<const UnitAttribute> Attributes() const = 0;

	virtual bool Has(UnitAttribute attribute) const = 0;
	virtual bool HasAny(std::span<const UnitAttribute> attributes) const = 0;

	// Nothing happens if the unit already has the attribute, or lacks the one to remove.
	virtual void TryApply(UnitAttribute attribute) = 0;
	virtual void TryApply(std::span<const UnitAttribute> attributes) = 0;
	virtual void TryRemove(UnitAttribute attribute) = 0;
	virtual void TryRemove(std::span<const UnitAttribute> attributes) = 0;

	// Removes all attributes but those that follow from others.
	virtual void Reset() = 0;
};

} // namespace rooftop
