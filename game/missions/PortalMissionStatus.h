#pragma once

namespace rooftop {

enum class PortalMissionStatus
{
	Active = 0, // placed, but not accepted yet
	Accept = 1,
	FailByDistance = 2,
	FailByDeath = 3,
	FailByMissionRestart = 4,
	Complete = 5,
};

} // namespace rooftop
