#pragma once

#include "base/maths/Curve.h"
#include "studio/rendering/OverlayRenderFeature.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IRenderPipelineRendererFeatureService;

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

	// How bright the light is, from 0 to 1 of this time. The last brightness stays.
	Flow<> Shine(Curve brightness, float duration, float scale = 1);

	const Ref<OverlayRenderFeature> OverlayFeature;

private:
	IRenderPipelineRendererFeatureService& _features;
	CoroutineContainer _effectRoutine;
};

} // namespace rooftop
