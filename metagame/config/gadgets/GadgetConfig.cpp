/*
 * Lists by name the members that describe a gadget.
 */
#include "metagame/config/gadgets/GadgetConfig.h"

namespace rooftop {

DESCRIBE(GadgetConfig, Id, FamilyId, CharacterId, DefaultSkills)

} // namespace rooftop
