/*
 * Adds one pass to the renderer, which asks a callback for the meshes of each picture and lists
 * them for drawing with the overlay material.
 */
#include "studio/rendering/OverlayRenderFeature.h"

#include "engine/rendering/MeshRenderer.h"

namespace rooftop {

DESCRIBE_DERIVED(OverlayRenderFeature, RenderFeature, InjectionPoint, OverlayMaterial)

void OverlayRenderPass::Execute(DrawList& picture)
{
	_meshRenderers.clear();
	if (FindMeshes)
		FindMeshes(_meshRenderers);
	// Lost renderers and those without a mesh are skipped. A mesh with 3 submeshes gives 3
	// entries, numbered 0 to 2.
	for (const Ref<SkinnedMeshRenderer>& renderer : _meshRenderers)
		for (int i = 0; renderer && renderer->Mesh && i < renderer->Mesh->SubMeshes.Count(); ++i)
			picture.push_back({renderer, i, OverlayMaterial});
}

void OverlayRenderFeature::SetMeshes(std::function<void(MeshRenderers& meshes)> findMeshes)
{
	_overlayRenderPass.FindMeshes = std::move(findMeshes);
}

void OverlayRenderFeature::Create()
{
	// The pass holds copies, so later changes to these fields count only after another `Create`.
	_overlayRenderPass.OverlayMaterial = OverlayMaterial;
	_overlayRenderPass.Event = InjectionPoint;
}

void OverlayRenderFeature::AddRenderPasses(const Camera&, std::vector<RenderPass*>& passes)
{
	// The pass stays a member of the feature, which must outlive the list's use.
	passes.push_back(&_overlayRenderPass);
}

} // namespace rooftop
