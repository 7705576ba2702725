/*
 * Numbers the mission families from 0 to 7 without gaps.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The families of missions.
enum class MissionFamily
{
	Debug = 0,
	Campaign = 1,
	Encounter = 2,
	Side = 3,
	DazuCamp = 4,
	Portal = 5,
	Arena = 6,
	Event = 7,
};
// Repeats the enumerators in their order; a new family belongs in both lists.
ENUM(MissionFamily, Debug, Campaign, Encounter, Side, DazuCamp, Portal, Arena, Event)

} // namespace rooftop
