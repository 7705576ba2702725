#pragma once

#include "engine/rendering/RenderFeature.h"

#include <functional>

namespace rooftop {

class SkinnedMeshRenderer;

using MeshRenderers = std::vector<Ref<SkinnedMeshRenderer>>;

class OverlayRenderPass : public RenderPass
{
public:
	std::shared_ptr<const Material> OverlayMaterial;
	std::function<void(MeshRenderers& meshes)> FindMeshes;

	void Execute(DrawList& picture) override;

private:
	MeshRenderers _meshRenderers; // of the current picture
};

// Draws some characters once more with a material that makes them stand out. Effects hold a reference to it.
class OverlayRenderFeature : public RenderFeature, public Referable
{
public:
	DrawEvent InjectionPoint = DrawEvent::AfterOpaques;
	std::shared_ptr<const Material> OverlayMaterial;

	// `findMeshes` is called anew for each picture and adds the meshes as they are then. An empty function ends the overlay.
	void SetMeshes(std::function<void(MeshRenderers& meshes)> findMeshes);

	void Create() override;
	void AddRenderPasses(const Camera& camera, std::vector<RenderPass*>& passes) override;

	DESCRIBED(OverlayRenderFeature)

private:
	OverlayRenderPass _overlayRenderPass;
};

} // namespace rooftop
