/*
 * Declares a service that lights up one unit at a time. The overlay base is inherited privately,
 * so callers can start the effect but not end it or change its meshes.
 */
#pragma once

#include "game/combat/IHighlightUnitEffectService.h"
#include "game/combat/shield/OverlayRenderFeatureEffect.h"

namespace rooftop {

struct EnergeticShieldEffectConfig;

class HighlightUnitEffectService final : public IHighlightUnitEffectService, private OverlayRenderFeatureEffect
{
public:
	HighlightUnitEffectService(
		IRenderPipelineRendererFeatureService& features, const EnergeticShieldEffectConfig& config);

	void StartEffect(IUnit& unit) override;

private:
	Flow<> Highlight(Ref<IUnit> unit);

	const EnergeticShieldEffectConfig& _config;
};

} // namespace rooftop
