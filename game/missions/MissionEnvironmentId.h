#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// One placed mission. Its enemies form the group of the same name.
struct MissionEnvironmentId : Id<MissionEnvironmentId>
{
	using Id::Id;
};

} // namespace rooftop
