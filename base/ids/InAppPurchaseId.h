#pragma once

#include "base/Id.h"

namespace rooftop {

// A configured in-app purchase.
struct InAppPurchaseId : Id<InAppPurchaseId>
{
	using Id::Id;
};

} // namespace rooftop
