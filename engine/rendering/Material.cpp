/*
 * Describes a material by its shader and the values set for it.
 */
#include "engine/rendering/Material.h"

namespace rooftop {

DESCRIBE(Material, Shader, Floats, Colors, Vectors, TextureOffsets)

} // namespace rooftop
