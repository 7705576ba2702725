#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What older clients kept of their only arena; see ArenaSetState.
struct ArenaMissionProgressState
{
	int CompletedMissionsCount = 0;

	DESCRIBED(ArenaMissionProgressState)
};

} // namespace rooftop
