#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

struct ShopState
{
	DateTime AdRefreshTime; // local; from then on the product for an ad is offered again

	DESCRIBED(ShopState)
};

} // namespace rooftop
