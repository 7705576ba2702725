#pragma once

#include "game/camera/CameraEffects.h"
#include "studio/phone/HapticEffectPreset.h"

namespace rooftop {

// A burst of feedback that one moment of the game gives.
struct GameEffectPreset
{
	bool Zoom = false;
	ZoomSettings ZoomConfig;
	bool SlowMotion = false;
	SlowMotionSettings SlowMotionConfig;
	bool Shake = false;
	float ShakeIntence = 0;
	rooftop::HapticEffectPreset HapticEffectPreset;

	DESCRIBED(GameEffectPreset)
};

} // namespace rooftop
