#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A timed event mission.
struct EventMissionId : Id<EventMissionId>
{
	using Id::Id;
};

} // namespace rooftop
