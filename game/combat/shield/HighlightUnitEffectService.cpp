#include "game/combat/shield/HighlightUnitEffectService.h"

#include "engine/assets/LiveAssets.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Material.h"
#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/SkinMeshes.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

namespace rooftop {

DESCRIBE(EnergeticShieldEffectConfig, ReflectiveHighlightHitVisibility, ReflectiveHighlightHitVisibilityDuration,
	MinimalVisibility, StrengthVisibilityBonus, HighlightHitVisibilityMultiplier, HighlightHitVisibilityMultiplierDuration)

static const ShaderProperty EffectVisibility("_EffectVisibility");

HighlightUnitEffectService::HighlightUnitEffectService(
	IRenderPipelineRendererFeatureService& features, const EnergeticShieldEffectConfig& config)
	: OverlayRenderFeatureEffect(features, RenderPipelineRendererFeatureService::ReflectiveHighlightFeatureName),
	  _config(config)
{
}

void HighlightUnitEffectService::StartEffect(IUnit& unit)
{
	if (HasFeature())
		OverlayRenderFeatureEffect::StartEffect(Highlight(unit));
}

Flow<> HighlightUnitEffectService::Highlight(Ref<IUnit> unit)
{
	AddRenderersToPass([unit](MeshRenderers& meshes) {
		if (unit)
			GetActiveUnitLOD0MeshRenderers(*unit, meshes);
	});
	const float duration = _config.ReflectiveHighlightHitVisibilityDuration;
	for (float time = 0; time < duration; time += FrameTime())
	{
		if (const auto& material = OverlayFeature->OverlayMaterial)
			Live(material).Floats[EffectVisibility] = _config.ReflectiveHighlightHitVisibility.Evaluate(time / duration);
		co_await NextFrame();
	}
	EndEffect();
}

} // namespace rooftop
