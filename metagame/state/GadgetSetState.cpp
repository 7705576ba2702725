/*
 * Describes a hero's gadgets, each as an id added to SkillOwnerState.
 */
#include "metagame/state/GadgetSetState.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetState, SkillOwnerState, Id)
DESCRIBE(GadgetSetState, EquippedGadgets, Gadgets)

} // namespace rooftop
