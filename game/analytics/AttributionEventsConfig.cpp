/*
 * Names the token fields of the attribution settings for the record description code.
 */
#include "game/analytics/AttributionEventsConfig.h"

namespace rooftop {

DESCRIBE(AttributionEventsConfig, AppToken, Watched10RewardedInFirstDayEventToken, ProductEventToken,
	ControlGroupEventToken, CameraManuallyRotatedToken, DebugTechFunnelEventToken)

} // namespace rooftop
