/*
 * Names the states of a camp, with separate values for three causes of failure.
 */
#pragma once

namespace rooftop {

enum class DazuCampStatus
{
	Initialize = 0,
	Active = 1,
	Accept = 2,
	FailByDistance = 3,
	FailByDeath = 4,
	FailByMissionRestart = 5,
	Complete = 6,
};

} // namespace rooftop
