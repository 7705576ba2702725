#include "game/combat/shield/EnergeticShieldEffectController.h"

#include "engine/assets/LiveAssets.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Material.h"
#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/core/GameTime.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/SkinMeshes.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

namespace rooftop {

static const ShaderProperty ShieldVisibility("_EffectVisibility");

EnergeticShieldEffectController::EnergeticShieldEffectController(IRenderPipelineRendererFeatureService& features,
	const EnergeticShieldEffectConfig& config, const IPlayerProvider& players, const IPlayerEnergeticShieldService& shield)
	: OverlayRenderFeatureEffect(features, RenderPipelineRendererFeatureService::EnergyShieldFeatureName), _config(config),
	  _players(players), _shield(shield)
{
}

void EnergeticShieldEffectController::Initialize()
{
	if (!HasFeature())
		return;
	_spawn = _players.OnSpawnPlayer().Subscribe([this](IUnit&) {
		if (_shield.AbsorbHits().Value() > 0)
			Start();
	});
	_charges = _shield.AbsorbHits().Subscribe([this](int charges) {
		if (charges > 0 || OverlayFeature->IsActive)
			Start();
	});
}

void EnergeticShieldEffectController::Start() { StartEffect(Glow()); }

Flow<> EnergeticShieldEffectController::Glow()
{
	if (_shield.AbsorbHits().Value() > 0)
		AddRenderersToPass([this](MeshRenderers& meshes) {
			if (IUnit* player = _players.Player())
				GetActiveUnitLOD0MeshRenderers(*player, meshes);
		});
	co_await Flare();
	if (_shield.AbsorbHits().Value() < 1)
		EndEffect();
}

// The last brightness stays as long as the shield does.
Flow<> EnergeticShieldEffectController::Flare()
{
	const int charges = _shield.AbsorbHits().Value();
	const float visibility = _config.MinimalVisibility + _config.StrengthVisibilityBonus * static_cast<float>(charges - 1);
	const float duration = _config.HighlightHitVisibilityMultiplierDuration;
	for (float time = 0; time < duration; time += FrameTime())
	{
		if (const auto& material = OverlayFeature->OverlayMaterial)
			Live(material).Floats[ShieldVisibility] = _config.HighlightHitVisibilityMultiplier.Evaluate(time / duration) * visibility;
		co_await NextFrame();
	}
}

} // namespace rooftop
