/*
 * Stores how far the player has come in each district.
 */
#pragma once

#include "base/ids/DistrictId.h"
#include "base/records/Describe.h"
#include "metagame/state/ProgressionState.h"

namespace rooftop {

// Only the id is new; experience, counters and collected rewards are inherited.
struct DistrictProgressionState : ProgressionState
{
	rooftop::DistrictId DistrictId;

	DESCRIBED(DistrictProgressionState)
};

struct DistrictProgressionSetState
{
	List<Owned<DistrictProgressionState>> Districts = Empty;

	DESCRIBED(DistrictProgressionSetState)
};

} // namespace rooftop
