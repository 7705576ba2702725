/*
 * Describes the trail's colours on top of what Renderer describes.
 */
#include "engine/rendering/TrailRenderer.h"

namespace rooftop {

DESCRIBE_DERIVED(TrailRenderer, Renderer, Colors)

} // namespace rooftop
