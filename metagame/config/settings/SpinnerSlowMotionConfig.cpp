/*
 * Lists the fields of SpinnerSlowMotionConfig for its record description.
 */
#include "metagame/config/settings/SpinnerSlowMotionConfig.h"

namespace rooftop {

DESCRIBE(SpinnerSlowMotionConfig, EnableSlowMotionDuration, ResetSlowMotionDuration, SlowMotionTimeScaleValue)

} // namespace rooftop
