#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A group of dynamic scene objects: pedestrians, cars.
struct DynamicObjectGroupId : Id<DynamicObjectGroupId>
{
	using Id::Id;
};

} // namespace rooftop
