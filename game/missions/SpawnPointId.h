#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A place in a scene that missions, cameras and things refer to.
struct SpawnPointId : Id<SpawnPointId>
{
	using Id::Id;
};

} // namespace rooftop
