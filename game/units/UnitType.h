#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The team of a unit.
enum class UnitType
{
	Player = 0,
	Enemy = 1,
	Neutral = 2,
};
ENUM(UnitType, Player, Enemy, Neutral)

} // namespace rooftop
