#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/combat/shield/OverlayRenderFeatureEffect.h"

namespace rooftop {

class IPlayerEnergeticShieldService;
class IPlayerProvider;
class IUnit;
struct EnergeticShieldEffectConfig;

// The shield glows around the player: the more, the more hits it still takes, and it flares up whenever that changes.
class EnergeticShieldEffectController final : public IInitialize, private OverlayRenderFeatureEffect
{
public:
	EnergeticShieldEffectController(IRenderPipelineRendererFeatureService& features, const EnergeticShieldEffectConfig& config,
		const IPlayerProvider& players, const IPlayerEnergeticShieldService& shield);

	void Initialize() override;

private:
	void Start();
	Flow<> Glow();

	const EnergeticShieldEffectConfig& _config;
	const IPlayerProvider& _players;
	const IPlayerEnergeticShieldService& _shield;
	Subscription _spawn;
	Subscription _charges;
};

} // namespace rooftop
