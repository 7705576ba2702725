/*
 * Describes the fields of the blink settings, which the header only declares as described.
 */
#include "ui/battle/vignettes/VignetteBlinkConfig.h"

namespace rooftop {

DESCRIBE(VignetteBlinkConfig, ShowColor, HideColor, Curve, Duration, InterruptPreviousBlink, ImageAlwaysActive, Loop)

} // namespace rooftop
