/*
 * Runs a routine under an overlay render feature. `StartEffect` switches the feature on and starts
 * the routine, which a derived class builds from `AddRenderersToPass` and `Shine`. The end of the
 * routine alone leaves the overlay on: `EndEffect` has to be called for that.
 */
#include "game/combat/shield/OverlayRenderFeatureEffect.h"

#include "engine/assets/LiveAssets.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Material.h"
#include "game/core/GameTime.h"
#include "studio/rendering/IRenderPipelineRendererFeatureService.h"

namespace rooftop {

// A feature of another kind becomes null in the cast. The other methods use it without a test, so
// `HasFeature` has to be asked first.
OverlayRenderFeatureEffect::OverlayRenderFeatureEffect(
	IRenderPipelineRendererFeatureService& features, std::string_view featureName)
	: OverlayFeature(dynamic_cast<OverlayRenderFeature*>(features.GetRendererFeature(featureName))), _features(features)
{
}

void OverlayRenderFeatureEffect::StartEffect(Flow<> routine)
{
	_features.SetFeatureEnabled(OverlayFeature->Name, true); // first, as the routine may end at once
	_effectRoutine.Start(std::move(routine));
}

void OverlayRenderFeatureEffect::EndEffect()
{
	_features.SetFeatureEnabled(OverlayFeature->Name, false);
	// Last, because the routine may be the very one that called this.
	_effectRoutine.Stop();
}

void OverlayRenderFeatureEffect::AddRenderersToPass(std::function<void(MeshRenderers& meshes)> renderers)
{
	OverlayFeature->SetMeshes(std::move(renderers));
}

// With a duration of 2 and a scale of 0.5, the curve is read at 0.5 after 1 second and its value
// halved. A duration of 0 writes nothing.
Flow<> OverlayRenderFeatureEffect::Shine(Curve brightness, float duration, float scale)
{
	static const ShaderProperty visibility("_EffectVisibility");
	for (float time = 0; time < duration; time += FrameTime())
	{
		if (const auto& material = OverlayFeature->OverlayMaterial)
			Live(material).Floats[visibility] = brightness.Evaluate(time / duration) * scale;
		co_await NextFrame();
	}
}

} // namespace rooftop
