#pragma once

#include "base/ids/ArenaId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct ArenaState
{
	rooftop::ArenaId ArenaId;
	int CompletedMissionsCount = 0; // which is the arena's level

	DESCRIBED(ArenaState)
};

struct ArenaSetState
{
	List<Owned<ArenaState>> ArenaStates = Empty;
	ArenaId CurrentArenaId; // missing outside of arenas

	DESCRIBED(ArenaSetState)
};

} // namespace rooftop
