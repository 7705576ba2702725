#pragma once

#include "base/Id.h"

namespace rooftop {

// A shop offer.
struct OfferId : Id<OfferId>
{
	using Id::Id;
};

} // namespace rooftop
