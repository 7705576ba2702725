/*
 * Describes the mesh that a renderer shows; the skinned kind adds no field.
 */
#include "engine/rendering/MeshRenderer.h"

namespace rooftop {

DESCRIBE_DERIVED(MeshRenderer, Renderer, Mesh)
DESCRIBE_DERIVED(SkinnedMeshRenderer, MeshRenderer)

} // namespace rooftop
