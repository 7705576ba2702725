#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// Marks scene objects for others: "Unwalkable", "InvisibleBarrier".
struct ObjectTag : Id<ObjectTag>
{
	using Id::Id;
};

} // namespace rooftop
