/*
 * Describes a texture by its width and height alone.
 */
#include "engine/rendering/Texture.h"

namespace rooftop {

DESCRIBE(Texture, Width, Height)

} // namespace rooftop
