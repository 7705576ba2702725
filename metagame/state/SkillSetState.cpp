/*
 * Describes the shared skill lists, lasting ones apart from temporary ones.
 */
#include "metagame/state/SkillSetState.h"

namespace rooftop {

DESCRIBE(SkillSetState, Skills, TemporarySkills)

} // namespace rooftop
