/*
 * Gives access to the shop's products, either all together or one by its offer id.
 */
#pragma once

#include "base/ids/OfferId.h"

#include <vector>

namespace rooftop {

class ShopProduct;

class IShopService
{
public:
	virtual ~IShopService() = default;

	virtual std::vector<ShopProduct> GetAllProducts() const = 0; // hidden ones too
	virtual ShopProduct GetProduct(OfferId offerId) const = 0;
};

} // namespace rooftop
