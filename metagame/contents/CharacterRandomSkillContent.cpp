/*
 * Describes a content without fields; by the inherited IsMatch any two match.
 */
#include "metagame/contents/CharacterRandomSkillContent.h"

namespace rooftop {

DESCRIBE(CharacterRandomSkillContent)

} // namespace rooftop
