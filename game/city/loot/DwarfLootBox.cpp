/*
 * Describes the dwarf as a chest without further fields.
 */
#include "game/city/loot/DwarfLootBox.h"

namespace rooftop {

DESCRIBE_DERIVED(DwarfLootBox, ChestLootBox)

} // namespace rooftop
