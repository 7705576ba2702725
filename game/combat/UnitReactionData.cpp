/*
 * Lists the field that the derived kinds share through their base.
 */
#include "game/combat/UnitReactionData.h"

namespace rooftop {

DESCRIBE(UnitReactionData, TemporaryAttributes)

} // namespace rooftop
