/*
 * Lists by name the fields of the shop's records, including those that ShopCategoryConfig
 * inherits.
 */
#include "metagame/config/shop/ShopConfig.h"

namespace rooftop {

DESCRIBE(ShopCategoryConfig, CategoryName, LocalizedCategoryNameKey, ButtonIconId)
DESCRIBE(ShopProductConfig, CategoryName, OfferId, VisualConfig)
DESCRIBE(ShopConfig, ShopCategorySet, ShopProductSet)

} // namespace rooftop
