/*
 * Lists the fields of the record that ties skills to a hero.
 */
#include "metagame/config/skills/CharacterSkillSetConfig.h"

#include "metagame/config/skills/SkillConfig.h"

namespace rooftop {

DESCRIBE(CharacterSkillSetConfig, CharacterId, Skills)

} // namespace rooftop
