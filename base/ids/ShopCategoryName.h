/*
 * Names shop categories by text and offers constants for three of them.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A category of the shop.
struct ShopCategoryName : Id<ShopCategoryName>
{
	using Id::Id;

	static const ShopCategoryName Recommendations, SpecialOffer, Currency;
};

// Defined out here because the type is still incomplete inside its own body.
inline const ShopCategoryName
	ShopCategoryName::Recommendations("Recommendations"),
	ShopCategoryName::SpecialOffer("SpecialOffer"),
	ShopCategoryName::Currency("Currency");

} // namespace rooftop
