#pragma once

#include "game/missions/ArenaMissionCompleteOption.h"
#include "metagame/rules/missions/ArenaSignals.h"

namespace rooftop {

struct ArenaMissionStartedSignal {};

struct ArenaMissionCompletedSignal
{
	bool IsNewCharacterObtained = false;
	bool HasPostBattleScreen = false;
	int CompletedMissionsCount = 0; // in this arena, with this one
};

struct ArenaMissionFailSignal
{
	ArenaMissionFailReason Reason = ArenaMissionFailReason::PlayerDead;
};

struct ArenaMissionCompleteOptionSelectedSignal
{
	rooftop::ArenaMissionCompleteOption ArenaMissionCompleteOption =
		rooftop::ArenaMissionCompleteOption::NextLevel;
};

// The player wants to leave in the middle of a mission.
struct ArenaLeaveRequestedSignal {};

} // namespace rooftop
