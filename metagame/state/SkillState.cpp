/*
 * Describes a skill by its id and level.
 */
#include "metagame/state/SkillState.h"

namespace rooftop {

DESCRIBE(SkillState, Id, Level)

} // namespace rooftop
