/*
 * Shows the player's shield as an overlay light whose strength follows the charges left. A spawn
 * with charges and a change of the charges both start `Glow` anew, which chooses the meshes, plays
 * the brightness curve and leaves the overlay on while charges remain. Without the overlay feature
 * nothing is subscribed.
 */
#include "game/combat/shield/EnergeticShieldEffectController.h"

#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/SkinMeshes.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

namespace rooftop {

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
		// At zero charges an active overlay still needs one more run, which flares up a last time
		// and then switches it off.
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
	// With a minimum of 0.4 and a bonus of 0.2, one charge gives 0.4 and three give 0.8. The last
	// flare, at zero charges, gets 0.2.
	const float strength =
		_config.MinimalVisibility + _config.StrengthVisibilityBonus * static_cast<float>(_shield.AbsorbHits().Value() - 1);
	co_await Shine(_config.HighlightHitVisibilityMultiplier, _config.HighlightHitVisibilityMultiplierDuration, strength);
	if (_shield.AbsorbHits().Value() < 1)
		EndEffect();
}

} // namespace rooftop
