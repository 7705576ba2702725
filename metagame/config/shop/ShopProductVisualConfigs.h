/*
 * Defines the concrete records behind the visual info interfaces. They declare no data of their
 * own: the fields come from the interfaces, and the structs only make them describable.
 */
#pragma once

#include "metagame/info/IPremiumShopProductVisualInfo.h"
#include "metagame/info/IRegularShopProductVisualInfo.h"

namespace rooftop {

struct RegularShopProductVisualConfig final : IRegularShopProductVisualInfo
{
	DESCRIBED(RegularShopProductVisualConfig)
};

struct PremiumShopProductVisualConfig final : IPremiumShopProductVisualInfo
{
	DESCRIBED(PremiumShopProductVisualConfig)
};

struct ShopPremiumDescriptionItem final : IDescriptionItem
{
	DESCRIBED(ShopPremiumDescriptionItem)
};

} // namespace rooftop
