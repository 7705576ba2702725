/*
 * Describes the common base of the phase configurations, without any fields.
 */
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

DESCRIBE_INTERFACE(IPhaseConfig)

} // namespace rooftop
