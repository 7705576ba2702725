#pragma once

#include "base/Ref.h"

#include <vector>

namespace rooftop {

class IUnit;
struct DamageAttribute;

// A hit cost a unit health.
struct SubtractUnitHealthSignal
{
	Ref<IUnit> Unit;
	Ref<IUnit> Sender;                             // not set if nobody hit it
	int SubtractedHealth = 0;                      // that it really lost
	std::vector<DamageAttribute> DamageAttributes; // of the hit
};

} // namespace rooftop
