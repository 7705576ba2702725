/*
 * Lists the fields of the record that ties skills to a gadget.
 */
#include "metagame/config/skills/GadgetSkillSetConfig.h"

#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

DESCRIBE(GadgetSkillSetConfig, GadgetId, Skills)

} // namespace rooftop
