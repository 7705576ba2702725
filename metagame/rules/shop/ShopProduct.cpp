/*
 * Looks up the category and the visuals in the configuration on each call, by the wrapped offer's
 * id.
 */
#include "metagame/rules/shop/ShopProduct.h"

#include "metagame/config/shop/IShopProductConfiguration.h"

namespace rooftop {

const IShopCategoryInfo& ShopProduct::CategoryInfo() const { return _configuration->GetCategoryInfo(OfferId()); }
const IShopProductVisualInfo& ShopProduct::VisualInfo() const { return _configuration->GetVisualInfo(OfferId()); }

} // namespace rooftop
