/*
 * Describes the old skill list that heroes and gadgets inherit.
 */
#include "metagame/state/SkillOwnerState.h"

namespace rooftop {

DESCRIBE(SkillOwnerState, Skills)

} // namespace rooftop
