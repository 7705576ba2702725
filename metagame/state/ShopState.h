#pragma once

#include "base/DateTime.h"
#include "base/Describe.h"

namespace rooftop {

struct ShopState
{
	DateTime AdRefreshTime; // local; from then on the product for an ad is offered again

	DESCRIBED(ShopState)
};

} // namespace rooftop
