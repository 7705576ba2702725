/*
 * Plays the haptic effect of a hit: its own preset if that is enabled, or else the shared one. The
 * damage sets the strength through the curve in both cases.
 */
#include "game/combat/ImpactEffectsSettings.h"

#include "game/combat/DamageObject.h"
#include "studio/phone/HapticPlayback.h"

namespace rooftop {

DESCRIBE(HapticEffectSettings, DamageAmplitudeCurve, HapticEffectPreset)
DESCRIBE(ImpactEffectsSettings, HapticEffectSettings, HitZoomEffect, ShakeCameraSettings,
	EnemyDeadSlowMotionSettings, SlowMotionOnEachKill)

void HapticEffectSettings::Play(const DamageObject& hit) const
{
	const auto& own = hit.Effects.HapticEffectPreset;
	HapticPlayback::Play(own.IsEnabled ? own : HapticEffectPreset, DamageAmplitudeCurve.Evaluate(hit.Damage));
}

} // namespace rooftop
