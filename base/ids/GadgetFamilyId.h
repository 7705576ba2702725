#pragma once

#include "base/Id.h"

namespace rooftop {

// A family of gadgets.
struct GadgetFamilyId : Id<GadgetFamilyId>
{
	using Id::Id;
};

} // namespace rooftop
