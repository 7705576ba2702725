/*
 * Describes the sprite and colour that this adds to a renderer.
 */
#include "engine/rendering/SpriteRenderer.h"

namespace rooftop {

DESCRIBE_DERIVED(SpriteRenderer, Renderer, Sprite, Color)

} // namespace rooftop
