#pragma once

#include "base/Id.h"

namespace rooftop {

// A game feature that can be switched on or off.
struct FeatureId : Id<FeatureId>
{
	using Id::Id;
};

} // namespace rooftop
