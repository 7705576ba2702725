#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A pooled scene element: an effect, a projectile, a trail.
struct PoolableElementId : Id<PoolableElementId>
{
	using Id::Id;
};

} // namespace rooftop
