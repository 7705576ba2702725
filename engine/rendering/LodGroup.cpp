/*
 * Describes the group as a component without fields of its own.
 */
#include "engine/rendering/LodGroup.h"

namespace rooftop {

DESCRIBE_DERIVED(LodGroup, Component)

} // namespace rooftop
