/*
 * Tells listeners that the player has entered or left an arena.
 */
#pragma once

#include "base/ids/ArenaId.h"
#include "base/records/Describe.h"

namespace rooftop {

enum class ArenaMissionFailReason
{
	PlayerDead = 0,
	MissionRestart = 1,
	LeaveAfterComplete = 2,
	LeaveDuringMission = 3,
};
ENUM(ArenaMissionFailReason, PlayerDead, MissionRestart, LeaveAfterComplete, LeaveDuringMission)

struct ArenaEnteredSignal {};

// Carries the id and level along, since the set has already forgotten the current arena when this
// is fired.
struct ArenaExitedSignal
{
	ArenaMissionFailReason Reason = ArenaMissionFailReason::PlayerDead;
	ArenaId CurrentArenaId;
	int CurrentArenaLevel = 0; // that was being played or offered
};

} // namespace rooftop
