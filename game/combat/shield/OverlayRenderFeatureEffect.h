#pragma once

#include "engine/scene/Component.h"
#include "studio/rendering/OverlayRenderFeature.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IRenderPipelineRendererFeatureService;
class IUnit;

// On meshes of a skin that no such effect covers.
class SkipMeshForCameraEffect final : public Component
{
public:
	DESCRIBED(SkipMeshForCameraEffect)
};

// An effect that covers characters with a light of its own. It lasts as long as its routine, or until it starts anew.
class OverlayRenderFeatureEffect
{
protected:
	// The overlay feature of that name. Without one there is nothing to see.
	OverlayRenderFeatureEffect(IRenderPipelineRendererFeatureService& features, std::string_view featureName);
	~OverlayRenderFeatureEffect() = default;

	bool HasFeature() const { return OverlayFeature.Get() != nullptr; }
	void StartEffect(Flow<> routine);
	void EndEffect();

	void AddRenderersToPass(std::function<void(MeshRenderers& meshes)> renderers);

	// Adds what is to be seen of a unit right now.
	static void GetActiveUnitLOD0MeshRenderers(const IUnit& unit, MeshRenderers& meshes);

	const Ref<OverlayRenderFeature> OverlayFeature;

private:
	IRenderPipelineRendererFeatureService& _features;
	CoroutineContainer _effectRoutine;
};

} // namespace rooftop
