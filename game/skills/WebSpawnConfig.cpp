/*
 * Lists the fields of a web line for its description.
 */
#include "game/skills/WebSpawnConfig.h"

namespace rooftop {

DESCRIBE(WebSpawnConfig, Lifetime, From, To)

} // namespace rooftop
