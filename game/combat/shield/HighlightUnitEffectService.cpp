/*
 * Lights up one unit for a short time through the reflective overlay feature. `StartEffect` starts
 * a routine that sets the unit's meshes, plays the brightness curve and switches the overlay off.
 * A new call replaces the running routine, so the light moves to the latest unit.
 */
#include "game/combat/shield/HighlightUnitEffectService.h"

#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/units/IUnit.h"
#include "game/units/SkinMeshes.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

namespace rooftop {

DESCRIBE(EnergeticShieldEffectConfig, ReflectiveHighlightHitVisibility, ReflectiveHighlightHitVisibilityDuration,
	MinimalVisibility, StrengthVisibilityBonus, HighlightHitVisibilityMultiplier, HighlightHitVisibilityMultiplierDuration)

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
	// The callback outlives this statement and the unit may not, so it holds a `Ref` and tests it
	// each time it runs.
	AddRenderersToPass([unit](MeshRenderers& meshes) {
		if (unit)
			GetActiveUnitLOD0MeshRenderers(*unit, meshes);
	});
	co_await Shine(_config.ReflectiveHighlightHitVisibility, _config.ReflectiveHighlightHitVisibilityDuration);
	EndEffect();
}

} // namespace rooftop
