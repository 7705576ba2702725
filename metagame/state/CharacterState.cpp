/*
 * Describes a hero's saved fields, adding them to the skills of the base.
 */
#include "metagame/state/CharacterState.h"

namespace rooftop {

DESCRIBE_DERIVED(CharacterState, SkillOwnerState, Id, Level, GadgetSet, SelectedSkin, SkinSet, TemporarySkills)

} // namespace rooftop
