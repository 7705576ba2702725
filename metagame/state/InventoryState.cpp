/*
 * Describes the player's resources, with hero parts as a list.
 */
#include "metagame/state/InventoryState.h"

namespace rooftop {

DESCRIBE(InventoryState, Cash, Toxin, HeroTokens, AdTokens, CharacterParts)

} // namespace rooftop
