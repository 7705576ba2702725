/*
 * Holds the shop's records: the categories and the cards. A card refers to its category by name
 * and to its offer by id, so both have to be looked up.
 */
#pragma once

#include "base/ids/OfferId.h"
#include "metagame/info/IShopCategoryInfo.h"
#include "metagame/info/IShopProductVisualInfo.h"

namespace rooftop {

struct ShopCategoryConfig : IShopCategoryInfo
{
	DESCRIBED(ShopCategoryConfig)
};

// An offer on a card of the shop.
struct ShopProductConfig
{
	ShopCategoryName CategoryName;
	rooftop::OfferId OfferId;
	// Held by its interface, so cards with different looks fit in one list.
	Owned<IShopProductVisualInfo> VisualConfig;

	DESCRIBED(ShopProductConfig)
};

struct ShopConfig
{
	List<Owned<ShopCategoryConfig>> ShopCategorySet;
	List<Owned<ShopProductConfig>> ShopProductSet;

	DESCRIBED(ShopConfig)
};

} // namespace rooftop
