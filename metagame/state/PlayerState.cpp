/*
 * Describes the player's nickname and tags.
 */
#include "metagame/state/PlayerState.h"

namespace rooftop {

DESCRIBE(PlayerState, Nickname, Tags)

} // namespace rooftop
