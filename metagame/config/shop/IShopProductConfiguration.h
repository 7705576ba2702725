/*
 * Lists the shop's products as offer ids, by which their category and looks are then asked for.
 */
#pragma once

#include "base/ids/OfferId.h"

#include <vector>

namespace rooftop {

struct IShopCategoryInfo;
struct IShopProductVisualInfo;

class IShopProductConfiguration
{
public:
	virtual ~IShopProductConfiguration() = default;

	virtual std::vector<OfferId> GetAllProducts() const = 0;
	virtual const IShopCategoryInfo& GetCategoryInfo(OfferId offerId) const = 0;
	virtual const IShopProductVisualInfo& GetVisualInfo(OfferId offerId) const = 0;
};

} // namespace rooftop
