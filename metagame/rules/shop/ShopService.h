/*
 * Declares the shop's product lookup, which draws on the configuration's list of ids and on the
 * offer service; both are held by reference and must outlive it.
 */
#pragma once

#include "metagame/rules/shop/IShopService.h"

namespace rooftop {

class IOfferService;
class IShopProductConfiguration;

class ShopService final : public IShopService
{
public:
	ShopService(const IOfferService& offers, const IShopProductConfiguration& configuration)
		: _offers(offers), _configuration(configuration) {}

	std::vector<ShopProduct> GetAllProducts() const override;
	ShopProduct GetProduct(OfferId offerId) const override;

private:
	const IOfferService& _offers;
	const IShopProductConfiguration& _configuration;
};

} // namespace rooftop
