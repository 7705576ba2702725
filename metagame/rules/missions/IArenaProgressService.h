#pragma once

#include "base/ids/ArenaId.h"
#include "metagame/rules/missions/ArenaSignals.h"

namespace rooftop {

class IArenaProgressService
{
public:
	virtual ~IArenaProgressService() = default;

	virtual void EnterArena(ArenaId arenaId) = 0;
	virtual void ExitArena(ArenaMissionFailReason failReason) = 0;
	virtual void CompleteMission() = 0; // in the arena where the player is
};

} // namespace rooftop
