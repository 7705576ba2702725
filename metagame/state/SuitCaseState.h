/*
 * Counts killed enemies separately for each rarity, beginning with none.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

struct SuitCaseState
{
	Map<Rarity, int> KilledEnemies = Empty;

	DESCRIBED(SuitCaseState)
};

} // namespace rooftop
