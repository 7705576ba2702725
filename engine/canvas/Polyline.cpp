/*
 * Describes Polyline as a Graphic with one field of its own, its points.
 */
#include "engine/canvas/Polyline.h"

namespace rooftop {

DESCRIBE_DERIVED(Polyline, Graphic, Points)

} // namespace rooftop
