#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A product in the application store.
struct InAppProductId : Id<InAppProductId>
{
	using Id::Id;
};

} // namespace rooftop
