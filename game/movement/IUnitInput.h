#pragma once

#include "base/events/Property.h"
#include "base/maths/Vector3.h"

namespace rooftop {

// Where the player or a brain wants a unit to go.
class IUnitInput
{
public:
	virtual ~IUnitInput() = default;

	virtual Vector3 Direction() const = 0; // where the unit looks, if nobody steers it
	virtual const Property<Vector3>& ReactiveDirection() const = 0; // zero while the player's stick is at rest

	// Takes the control over the unit away, or gives it back. Both interrupt what the unit does.
	virtual void EnableInput(bool isEnabled) = 0;
};

} // namespace rooftop
