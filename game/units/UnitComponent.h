#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class IUnit;

// A part of a unit: of its object, or of one below it.
class UnitComponent : public Component
{
public:
	// Also in `Construct`, for those on the unit's own object.
	IUnit& Unit() const;

	DESCRIBED(UnitComponent)

private:
	mutable Ref<IUnit> _unit; // found on first use
};

} // namespace rooftop
