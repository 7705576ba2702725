/*
 * Describes the fields of the settings that Physics reads when constructed.
 */
#include "engine/physics/PhysicsSettings.h"

namespace rooftop {

DESCRIBE(LayerPassage, Layers, Through)
DESCRIBE(PhysicsSettings, Passages)

} // namespace rooftop
