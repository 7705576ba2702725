#pragma once

#include "base/Id.h"

namespace rooftop {

// An arena.
struct ArenaId : Id<ArenaId>
{
	using Id::Id;
};

} // namespace rooftop
