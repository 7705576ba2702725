#pragma once

#include "base/records/Describe.h"
#include "base/text/Text.h"

namespace rooftop {

// What the attribution service calls this game and the events that it is told of.
struct AttributionEventsConfig
{
	Text AppToken;
	Text Watched10RewardedInFirstDayEventToken;
	Text ProductEventToken;
	Text ControlGroupEventToken;
	Text CameraManuallyRotatedToken;
	Text DebugTechFunnelEventToken;

	DESCRIBED(AttributionEventsConfig)
};

} // namespace rooftop
