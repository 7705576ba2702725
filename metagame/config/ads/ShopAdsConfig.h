#pragma once

#include "base/ids/OfferId.h"
#include "base/records/Describe.h"

namespace rooftop {

// The chest that the shop gives for a watched ad.
struct ShopAdsConfig
{
	int CooldownMinutes = 5;
	OfferId Offer;

	DESCRIBED(ShopAdsConfig)
};

} // namespace rooftop
