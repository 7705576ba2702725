#pragma once

#include "base/Id.h"

namespace rooftop {

// A chain of campaign or side missions.
struct MissionChainId : Id<MissionChainId>
{
	using Id::Id;
};

} // namespace rooftop
