#pragma once

#include "base/ids/ArenaId.h"

namespace rooftop {

enum class ArenaMissionFailReason
{
	PlayerDead = 0,
	MissionRestart = 1,
	LeaveAfterComplete = 2,
	LeaveDuringMission = 3,
};

struct ArenaEnteredSignal {};

struct ArenaExitedSignal
{
	ArenaMissionFailReason Reason = ArenaMissionFailReason::PlayerDead;
	ArenaId CurrentArenaId;
	int CurrentArenaLevel = 0; // that was being played or offered
};

} // namespace rooftop
