/*
 * Lists which fields of the two style records get described.
 */
#include "game/units/UnitAnimationsStyle.h"

namespace rooftop {

DESCRIBE(UnitAnimationsStyle, Idle, SpecialIdleSet, MoveStyle)
DESCRIBE(UnitAnimationsStyles, Battle, Relax)

} // namespace rooftop
