/*
 * Describes the interface of active skills, in one source file.
 */
#include "game/skills/IActiveSkill.h"

namespace rooftop {

DESCRIBE_INTERFACE(IActiveSkill)

} // namespace rooftop
