/*
 * Describes render features and their list; a feature adds no passes unless it overrides
 * AddRenderPasses.
 */
#include "engine/rendering/RenderFeature.h"

namespace rooftop {

DESCRIBE(RenderFeature, Name, IsActive)
DESCRIBE(RendererData, Features)

void RenderFeature::AddRenderPasses(const Camera&, std::vector<RenderPass*>&) {}

} // namespace rooftop
