#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A family of gadgets.
struct GadgetFamilyId : Id<GadgetFamilyId>
{
	using Id::Id;
};

} // namespace rooftop
