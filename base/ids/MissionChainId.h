#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A chain of campaign or side missions.
struct MissionChainId : Id<MissionChainId>
{
	using Id::Id;
};

} // namespace rooftop
