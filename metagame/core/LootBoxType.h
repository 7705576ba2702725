#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The loot boxes that stand in the world or come from heroes' boxes.
enum class LootBoxType
{
	Chest = 0,
	Graffiti = 1,
	CommonSuitcase = 2,
	LegendarySuitcase = 3,
	EpicSuitcase = 4,
	ZovozizadBox = 5,
	Dwarf = 6,
};
ENUM(LootBoxType, Chest, Graffiti, CommonSuitcase, LegendarySuitcase, EpicSuitcase, ZovozizadBox, Dwarf)

} // namespace rooftop
