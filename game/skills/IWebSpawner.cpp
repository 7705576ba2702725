/*
 * Describes the interfaces of web lines and their sticking places.
 */
#include "game/skills/IWebSpawner.h"

#include "game/skills/IWebHandle.h"

namespace rooftop {

DESCRIBE_INTERFACE(IWebHandle)
DESCRIBE_INTERFACE(IWebRenderer)

} // namespace rooftop
