/*
 * Names the causes by which an event mission fails; `ENUM` repeats the names, so both lists must
 * change together.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class EventMissionFailReason
{
	PlayerDead = 0,
	MissionRestart = 1,
	OnSceneChanged = 2,
	TimeLeft = 3,
	Cheats = 4,
};
ENUM(EventMissionFailReason, PlayerDead, MissionRestart, OnSceneChanged, TimeLeft, Cheats)

} // namespace rooftop
