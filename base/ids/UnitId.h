#pragma once

#include "base/ids/CharacterId.h"

namespace rooftop {

// A kind of unit: a hero or an enemy preset. Every hero is a unit of the same name.
struct UnitId : Id<UnitId>
{
	using Id::Id;
	UnitId(const CharacterId& hero) : Id(hero) {}
};

inline CharacterId::CharacterId(const UnitId& unit) : Id(unit) {}

} // namespace rooftop
