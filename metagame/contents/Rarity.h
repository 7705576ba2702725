#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How rare a reward is.
enum class Rarity
{
	None = 0,
	Common = 1,
	Uncommon = 2,
	Rare = 4,
	Epic = 8,
	Legendary = 16,
};
ENUM(Rarity, None, Common, Uncommon, Rare, Epic, Legendary)

} // namespace rooftop
