#pragma once

#include "game/city/loot/ChestLootBox.h"

namespace rooftop {

// A stone dwarf with something under its hat. Saved games list it among the chests, so no chest there may have its `Id`.
class DwarfLootBox final : public ChestLootBox
{
public:
	rooftop::LootBoxType LootBoxType() const override { return LootBoxType::Dwarf; }

	DESCRIBED(DwarfLootBox)
};

} // namespace rooftop
