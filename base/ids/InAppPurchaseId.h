#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A configured in-app purchase.
struct InAppPurchaseId : Id<InAppPurchaseId>
{
	using Id::Id;
};

} // namespace rooftop
