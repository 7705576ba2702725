/*
 * Describes the text, the only field that this adds to Component.
 */
#include "engine/rendering/Text3D.h"

namespace rooftop {

DESCRIBE_DERIVED(Text3D, Component, Text)

} // namespace rooftop
