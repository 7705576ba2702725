/*
 * Passes what a hit carries in its Effects to the camera, the unit's skin, the audio player and
 * the haptics. Each handler here answers Yes and leaves the arguments alone, so none of them keeps
 * a hit from those that follow. Whether they are reached at all depends on their place in the
 * config: behind a handler that answers No, nothing is seen or heard. Those with a Construct use
 * the pointers it stores without a test, so it has to run before the first hit.
 */
#include "base/container/Container.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

// What players see, hear and feel of a hit. One on a stiff thing, such as a turret, doesn't move the camera.

namespace rooftop {

struct CameraShakeHandler final : AbstractDamageHandler
{
	void Construct(const ICameraManager& cameras) { _cameras = &cameras; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// Limbs are what tells a fighter from a stiff thing here.
		if (unit.Skin().HasLimbs())
			_cameras->Shake(hit->Effects.ShakeCameraSettings);
		return HitGoesOn::Yes;
	}

	DESCRIBED(CameraShakeHandler)

private:
	const ICameraManager* _cameras = nullptr;
};
DESCRIBE_DERIVED(CameraShakeHandler, AbstractDamageHandler)

struct ZoomEffectHandler final : AbstractDamageHandler
{
	void Construct(const ICameraManager& cameras) { _cameras = &cameras; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		if (unit.Skin().HasLimbs())
			_cameras->Zoom(hit->Effects.Zoom);
		return HitGoesOn::Yes;
	}

	DESCRIBED(ZoomEffectHandler)

private:
	const ICameraManager* _cameras = nullptr;
};
DESCRIBE_DERIVED(ZoomEffectHandler, AbstractDamageHandler)

struct SlowMotionEffectHandler final : AbstractDamageHandler
{
	void Construct(const IGameSettingsConfiguration& settings, const ICameraManager& cameras)
	{
		_settings = &settings;
		_cameras = &cameras;
	}

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		const DamageEffects& effects = hit->Effects;
		// CanTakeDamageHandler lets through hits without an inflictor, and hits between friends
		// that have IgnoreTeam. Neither slows the game down. The inflictor must be tested before
		// its team is asked for.
		if (!effects.SlowMotion || !hit->Inflictor || hit->Inflictor->Team() == unit.Team() || !unit.Skin().HasLimbs())
			return HitGoesOn::Yes;
		// A Duration of 0 means that the hit brings no timing of its own: then the duration from
		// the game settings is used. With 0.3, the hit's whole config counts instead.
		if (effects.SlowMotionConfig.Duration != 0)
			_cameras->SlowDown(effects.SlowMotionConfig);
		else
			_cameras->SlowDown(_settings->SlowMotionDuration());
		return HitGoesOn::Yes;
	}

	DESCRIBED(SlowMotionEffectHandler)

private:
	const IGameSettingsConfiguration* _settings = nullptr;
	const ICameraManager* _cameras = nullptr;
};
DESCRIBE_DERIVED(SlowMotionEffectHandler, AbstractDamageHandler)

struct HitEffectHandler final : AbstractDamageHandler
{
	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// With ShowFX off the hit isn't even asked for its effect, and the empty id ends the
		// matter below.
		const PoolableElementId effect = hit->Effects.ShowFX ? hit->GetHitEffect() : PoolableElementId();
		if (effect.View().empty())
			return HitGoesOn::Yes;
		// A detached effect is shown without a bone, so TargetBone has no say in it.
		if (hit->Effects.DetachEffect)
			unit.Skin().ShowHitEffect(effect);
		else
			unit.Skin().ShowHitEffect(effect, hit->Effects.TargetBone);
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
	// Points into the settings object, which therefore has to outlive this handler.
	void Construct(const ImpactEffectsSettings& settings) { _settings = &settings.HapticEffectSettings; }

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments&) override
	{
		// Limbs aren't asked for, unlike with the camera: a hit on an enemy turret is felt too.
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
