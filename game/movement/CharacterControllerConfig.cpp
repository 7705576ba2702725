/*
 * Lists the fields of the capsule shape for its record description.
 */
#include "game/movement/CharacterControllerConfig.h"

namespace rooftop {

DESCRIBE(CharacterControllerConfig, Center, Radius, Height)

} // namespace rooftop
