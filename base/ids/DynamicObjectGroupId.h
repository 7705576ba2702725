#pragma once

#include "base/Id.h"

namespace rooftop {

// A group of dynamic scene objects: pedestrians, cars.
struct DynamicObjectGroupId : Id<DynamicObjectGroupId>
{
	using Id::Id;
};

} // namespace rooftop
