#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// An arena.
struct ArenaId : Id<ArenaId>
{
	using Id::Id;
};

} // namespace rooftop
