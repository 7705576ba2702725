/*
 * Describes the opened loot boxes, chests apart from graffiti.
 */
#include "metagame/state/LootBoxProgressState.h"

namespace rooftop {

DESCRIBE(LootBoxProgressState, OpenedChest, OpenedGraffiti)

} // namespace rooftop
