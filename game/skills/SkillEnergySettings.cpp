/*
 * Describes the authored energy settings, whose one field is `requiredAmountForUse`.
 */
#include "game/skills/SkillEnergySettings.h"

namespace rooftop {

DESCRIBE(SkillEnergySettings, requiredAmountForUse)

} // namespace rooftop
