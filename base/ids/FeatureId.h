#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A game feature that can be switched on or off.
struct FeatureId : Id<FeatureId>
{
	using Id::Id;
};

} // namespace rooftop
