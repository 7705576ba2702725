/*
 * Names the fields of the arena set for DESCRIBE.
 */
#include "metagame/config/missions/ArenaSetConfig.h"

namespace rooftop {

DESCRIBE(ArenaSetConfig, Items, ResourceViews)

} // namespace rooftop
