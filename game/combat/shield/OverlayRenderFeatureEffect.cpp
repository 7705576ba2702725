#include "game/combat/shield/OverlayRenderFeatureEffect.h"

#include "studio/rendering/IRenderPipelineRendererFeatureService.h"

namespace rooftop {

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
	_effectRoutine.Stop();
}

void OverlayRenderFeatureEffect::AddRenderersToPass(std::function<void(MeshRenderers& meshes)> renderers)
{
	OverlayFeature->SetMeshes(std::move(renderers));
}

} // namespace rooftop
