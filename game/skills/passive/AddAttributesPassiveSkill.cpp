/*
 * Describes the model's attribute list for content and binds model to skill.
 */
#include "game/skills/passive/AddAttributesPassiveSkill.h"

#include "game/skills/Makes.h"

namespace rooftop {

DESCRIBE_DERIVED(AddAttributesModel, PassiveSkillModel, Attributes)
MAKES(AddAttributesModel, AddAttributesPassiveSkill)

} // namespace rooftop
