#include "game/combat/ImpactEffectsSettings.h"

namespace rooftop {

DESCRIBE(HapticEffectSettings, DamageAmplitudeCurve, HapticEffectPreset)
DESCRIBE(ImpactEffectsSettings, HapticEffectSettings, HitZoomEffect, ShakeCameraSettings,
	EnemyDeadSlowMotionSettings, SlowMotionOnEachKill)

} // namespace rooftop
