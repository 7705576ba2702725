#pragma once

#include "base/events/Property.h"
#include "base/maths/Vector3.h"

namespace rooftop {

// Where whoever controls a unit points.
class IUnitInput
{
public:
	virtual ~IUnitInput() = default;

	virtual Vector3 Direction() const = 0; // where the unit looks, if nobody points anywhere
	virtual const Property<Vector3>& ReactiveDirection() const = 0; // zero then

	// Takes a unit out of its controller's hands, or gives it back. Either way it ends what it does.
	virtual void EnableInput(bool isEnabled) = 0;
};

} // namespace rooftop
