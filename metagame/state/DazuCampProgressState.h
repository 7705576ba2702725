#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct DazuCampProgressState
{
	List<int> CompletedMissions = Empty; // indexes, in the order of completion

	DESCRIBED(DazuCampProgressState)
};

} // namespace rooftop
