#include "game/combat/shield/OverlayRenderFeatureEffect.h"

#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "studio/rendering/IRenderPipelineRendererFeatureService.h"

namespace rooftop {

DESCRIBE_DERIVED(SkipMeshForCameraEffect, Component)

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

void OverlayRenderFeatureEffect::GetActiveUnitLOD0MeshRenderers(const IUnit& unit, MeshRenderers& meshes)
{
	const SceneObject* skin = unit.Animator().SkinTransform();
	if (!skin)
		return;
	for (const SceneObject& part : skin->Children())
		if (auto* mesh = part.Find<SkinnedMeshRenderer>(); mesh && part.IsActive() && !part.Find<SkipMeshForCameraEffect>())
			meshes.emplace_back(*mesh);
}

} // namespace rooftop
