#include "base/container/Container.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

// What players see, hear and feel of a hit.

namespace rooftop {

struct CameraShakeHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		unit.Animator().CamShake(hit->Effects.ShakeCameraSettings);
		return HitGoesOn::Yes;
	}

	DESCRIBED(CameraShakeHandler)
};
DESCRIBE_DERIVED(CameraShakeHandler, AbstractDamageHandler)

struct ZoomEffectHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (hit->Effects.Zoom.Duration > 0)
			unit.Animator().Zoom(hit->Effects.Zoom);
		return HitGoesOn::Yes;
	}

	DESCRIBED(ZoomEffectHandler)
};
DESCRIBE_DERIVED(ZoomEffectHandler, AbstractDamageHandler)

struct SlowMotionEffectHandler final : AbstractDamageHandler
{
	void Construct(const IGameSettingsConfiguration& settings) { _settings = &settings; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const DamageEffects& effects = hit->Effects;
		if (!effects.SlowMotion || !hit->Inflictor || hit->Inflictor->Team() == unit.Team())
			return HitGoesOn::Yes;
		if (effects.SlowMotionConfig.Duration != 0)
			unit.Animator().SlowMotion(effects.SlowMotionConfig);
		else
			unit.Animator().SlowMotion(_settings->SlowMotionDuration());
		return HitGoesOn::Yes;
	}

	DESCRIBED(SlowMotionEffectHandler)

private:
	const IGameSettingsConfiguration* _settings = nullptr;
};
DESCRIBE_DERIVED(SlowMotionEffectHandler, AbstractDamageHandler)

struct HitEffectHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const PoolableElementId effect = hit->Effects.ShowFX ? hit->GetHitEffect() : PoolableElementId();
		if (effect.View().empty())
			return HitGoesOn::Yes;
		if (hit->Effects.DetachEffect)
			unit.Animator().ShowHitEffect(effect);
		else
			unit.Animator().ShowHitEffect(effect, hit->Effects.TargetBone);
		return HitGoesOn::Yes;
	}

	DESCRIBED(HitEffectHandler)
};
DESCRIBE_DERIVED(HitEffectHandler, AbstractDamageHandler)

struct SoundEffectHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (!hit->Effects.Sound.IsMissing())
			GlobalAudioPlayer::PlaySFXAtPosition(hit->Effects.Sound, unit.Body().Position() + Vector3::Up);
		return HitGoesOn::Yes;
	}

	DESCRIBED(SoundEffectHandler)
};
DESCRIBE_DERIVED(SoundEffectHandler, AbstractDamageHandler)

// Every hit on an enemy is felt, others only if they say so.
struct ImpactEffectsHandler final : AbstractDamageHandler
{
	void Construct(const ImpactEffectsSettings& settings) { _settings = &settings.HapticEffectSettings; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (hit->Effects.HapticEffectPreset.IsEnabled || unit.Team() == UnitType::Enemy)
			_settings->Play(*hit);
		return HitGoesOn::Yes;
	}

	DESCRIBED(ImpactEffectsHandler)

private:
	const HapticEffectSettings* _settings = nullptr;
};
DESCRIBE_DERIVED(ImpactEffectsHandler, AbstractDamageHandler)

} // namespace rooftop
