/*
 * Names the states of an encounter, without the causes that `EncounterAnalyticStatus` tells apart.
 */
#pragma once

namespace rooftop {

enum class EncounterStatus
{
	Initialize = 0,
	Active = 1,
	Accept = 2,
	Skip = 3,
	Fail = 4,
	Complete = 5,
};

} // namespace rooftop
