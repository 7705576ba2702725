#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Playing one chain of side missions after the other.
struct MissionChainState
{
	bool IsSideMissionChainActive = false;
	int CollectedProgressionExperience = 0; // earned meanwhile

	DESCRIBED(MissionChainState)
};

} // namespace rooftop
