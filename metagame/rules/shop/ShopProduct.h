/*
 * Joins an offer with the shop configuration: id, price and ad flag come from the offer, the rest
 * is looked up by its id.
 */
#pragma once

#include "metagame/rules/shop/Offer.h"

namespace rooftop {

class IShopProductConfiguration;
struct IShopCategoryInfo;
struct IShopProductVisualInfo;

// An offer as the shop shows it.
class ShopProduct
{
public:
	ShopProduct(Offer offer, const IShopProductConfiguration& configuration)
		: _offer(std::move(offer)), _configuration(&configuration) {}

	// The type is qualified because the method's own name hides it inside the class.
	rooftop::OfferId OfferId() const { return _offer.Id(); }
	const IPrice& Price() const { return _offer.Price(); }
	bool ForAd() const { return _offer.ForAd(); }
	const IShopCategoryInfo& CategoryInfo() const;
	const IShopProductVisualInfo& VisualInfo() const;

private:
	Offer _offer;
	// A pointer, as a reference member would rule out assignment. The configuration must outlive
	// the product.
	const IShopProductConfiguration* _configuration;
};

} // namespace rooftop
