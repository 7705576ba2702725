#pragma once

#include "base/ids/OfferId.h"

namespace rooftop {

class IShopAdsConfiguration
{
public:
	virtual ~IShopAdsConfiguration() = default;

	virtual rooftop::OfferId OfferId() const = 0; // the offer of the chest
	virtual int CooldownMinutes() const = 0;
};

} // namespace rooftop
