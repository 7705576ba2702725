#pragma once

#include "base/records/List.h"
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

// What districts and the battle pass save of the experience that counters earn.
struct ExperienceState
{
	int Experience = 0;
	List<Owned<ProgressionCounterState>> Counters = Empty;
	bool ProgressionScreenShown = false;
};

} // namespace rooftop
