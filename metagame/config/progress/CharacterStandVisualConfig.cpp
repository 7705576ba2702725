/*
 * Registers the members of the hero's stand with the record system.
 */
#include "metagame/config/progress/CharacterStandVisualConfig.h"

namespace rooftop {

DESCRIBE(CharacterStandVisualConfig, CharacterId, PlayerOffset, PlayerRotation, CameraFOV)

} // namespace rooftop
