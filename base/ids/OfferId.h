#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A shop offer.
struct OfferId : Id<OfferId>
{
	using Id::Id;
};

} // namespace rooftop
