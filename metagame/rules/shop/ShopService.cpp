/*
 * Builds shop products on demand by pairing each configured product id with its offer; nothing is
 * cached.
 */
#include "metagame/rules/shop/ShopService.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "metagame/config/shop/IShopProductConfiguration.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/ShopProduct.h"

namespace rooftop {

std::vector<ShopProduct> ShopService::GetAllProducts() const
{
	std::vector<ShopProduct> products;
	for (OfferId offerId : _configuration.GetAllProducts())
		products.emplace_back(_offers.Get(offerId), _configuration);
	return products;
}

ShopProduct ShopService::GetProduct(OfferId offerId) const
{
	// Searches the products and not the offers, so an id that has an offer but is no configured
	// product is refused. Each call builds the full list.
	for (const ShopProduct& product : GetAllProducts())
		if (product.OfferId() == offerId)
			return product;
	throw InvalidOperationException(Format("The shop has no product {0}", offerId));
}

} // namespace rooftop
