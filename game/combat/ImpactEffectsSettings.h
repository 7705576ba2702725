#pragma once

#include "game/camera/CameraEffects.h"
#include "studio/phone/HapticEffectPreset.h"

namespace rooftop {

struct DamageObject;

struct HapticEffectSettings
{
	Curve DamageAmplitudeCurve;                     // how strong it is by the damage of the hit
	rooftop::HapticEffectPreset HapticEffectPreset; // of hits that have none of their own

	// Lets players feel a hit.
	void Play(const DamageObject& hit) const;

	DESCRIBED(HapticEffectSettings)
};

// What players see and feel of hits.
struct ImpactEffectsSettings
{
	rooftop::HapticEffectSettings HapticEffectSettings;
	ZoomSettings HitZoomEffect;
	rooftop::ShakeCameraSettings ShakeCameraSettings;
	SlowMotionSettings EnemyDeadSlowMotionSettings;
	bool SlowMotionOnEachKill = false;

	DESCRIBED(ImpactEffectsSettings)
};

} // namespace rooftop
