/*
 * Describes a light's colour and intensity on top of what Component describes.
 */
#include "engine/rendering/Light.h"

namespace rooftop {

DESCRIBE_DERIVED(Light, Component, Color, Intensity)

} // namespace rooftop
