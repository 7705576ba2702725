#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class IUnit;

// The unit on the component's object or above it. An error if there is none.
IUnit& UnitOf(const Component& component);

// A part of a unit: of its object, or of one below it.
class UnitComponent : public Component
{
public:
	// Parts on the unit's own object can already use this in `Construct`.
	IUnit& Unit() const;

	DESCRIBED(UnitComponent)

private:
	mutable Ref<IUnit> _unit; // found on first use
};

} // namespace rooftop
