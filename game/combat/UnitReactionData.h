#pragma once

#include "base/records/Describe.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// What a unit is to go through: a fall, a stun. Each kind has a reaction of its own, which plays it and never changes
// it. Authored in hits and skills, or made by code.
struct UnitReactionData : Polymorphic
{
	List<UnitAttribute> TemporaryAttributes = Empty; // the unit has these meanwhile

	// Called on the copy that each blow makes of its hit. The copy must let go of what only the original may use.
	virtual void WhenCopied() {}

	DESCRIBED(UnitReactionData)
};

} // namespace rooftop
