#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The loot boxes of the world that were opened and stay so: per scene their ids, in the order of opening.
struct LootBoxProgressState
{
	Map<std::string, List<int>> OpenedChest = Empty;
	Map<std::string, List<int>> OpenedGraffiti = Empty;

	DESCRIBED(LootBoxProgressState)
};

} // namespace rooftop
