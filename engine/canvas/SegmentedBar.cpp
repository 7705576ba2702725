/*
 * Describes SegmentedBar as a Graphic with its two segment numbers.
 */
#include "engine/canvas/SegmentedBar.h"

namespace rooftop {

DESCRIBE_DERIVED(SegmentedBar, Graphic, SegmentCount, RemovedSegments)

} // namespace rooftop
