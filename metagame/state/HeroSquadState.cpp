/*
 * Describes the squad and its members, which are heroes' ids.
 */
#include "metagame/state/HeroSquadState.h"

namespace rooftop {

DESCRIBE(HeroSquadMemberState, CharacterId)
DESCRIBE(HeroSquadState, Members)

} // namespace rooftop
