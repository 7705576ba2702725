/*
 * Reads the shop's cards and categories from the current game config. Every query starts at
 * Config(), and those about one offer go through GetShopProductConfig, which searches the cards by
 * offer id.
 */
#include "metagame/config/shop/ShopProductConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/shop/ShopConfig.h"

namespace rooftop {

// The ids come in the order of the cards, and an offer on two cards would be listed twice.
std::vector<OfferId> ShopProductConfiguration::GetAllProducts() const
{
	std::vector<OfferId> products;
	for (const ShopProductConfig& product : Records(Config().ShopProductSet))
		products.push_back(product.OfferId);
	return products;
}

// Takes two steps, from the offer to its card and from the card's CategoryName to the category,
// and fails if either is missing.
const IShopCategoryInfo& ShopProductConfiguration::GetCategoryInfo(OfferId offerId) const
{
	ShopCategoryName name = GetShopProductConfig(offerId).CategoryName;
	return Found(FindFirst(Config().ShopCategorySet, &ShopCategoryConfig::CategoryName, name),
		"Can't find {0} for categoryName {1}", "ShopCategoryConfig", name);
}

const IShopProductVisualInfo& ShopProductConfiguration::GetVisualInfo(OfferId offerId) const
{
	return Need(GetShopProductConfig(offerId).VisualConfig, "VisualConfig");
}

const ShopProductConfig& ShopProductConfiguration::GetShopProductConfig(OfferId offerId) const
{
	AssertUtils::NotEmpty(offerId, "offerId");
	return Found(FindFirst(Config().ShopProductSet, &ShopProductConfig::OfferId, offerId),
		"Can't find {0} for offerId {1}", "ShopProductConfig", offerId);
}

const ShopConfig& ShopProductConfiguration::Config() const
{
	// A config without a shop fails here, even for GetAllProducts.
	return Need(_provider.Get().Shop, "Shop");
}

} // namespace rooftop
