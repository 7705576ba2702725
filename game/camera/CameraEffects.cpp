/*
 * Lists the fields by which the three effect settings are described.
 */
#include "game/camera/CameraEffects.h"

namespace rooftop {

DESCRIBE(ZoomSettings, Duration, Zoom, PlayerInFocus, ZoomCurve)
DESCRIBE(ShakeCameraSettings, Duration, Amplitude)
DESCRIBE(SlowMotionSettings, Duration, ScaleCurve)

} // namespace rooftop
