#pragma once

#include "base/Id.h"

namespace rooftop {

// A product in the application store.
struct InAppProductId : Id<InAppProductId>
{
	using Id::Id;
};

} // namespace rooftop
