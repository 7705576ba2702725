/*
 * Lists the fields by which a burst of feedback is described.
 */
#include "game/camera/GameEffectPreset.h"

namespace rooftop {

DESCRIBE(GameEffectPreset, Zoom, ZoomConfig, SlowMotion, SlowMotionConfig, Shake, ShakeIntence,
	HapticEffectPreset)

} // namespace rooftop
