/*
 * Describes the durations and the time scale of the spinner's slow motion.
 */
#include "metagame/config/world/SpinnerSlowMotionConfig.h"

namespace rooftop {

DESCRIBE(SpinnerSlowMotionConfig, EnableSlowMotionDuration, ResetSlowMotionDuration, SlowMotionTimeScaleValue)

} // namespace rooftop
