#pragma once

#include "base/ids/ShopCategoryName.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/shop/ShopProductViewModels.h"

namespace rooftop {

struct ShopCategoryViewModel : ComponentViewModelBase
{
	ShopCategoryName CategoryName;
	LocalizationId LocalizedCategoryNameKey;
	SpriteAssetId Icon;
	Collection<std::shared_ptr<AbstractShopProductViewModel>> Products;
};

// The shop. What its categories hold is looked at each time that it opens.
struct ShopPopupViewModel : PopupViewModelBase
{
	Collection<std::shared_ptr<ShopCategoryViewModel>> Categories;
	Property<int> Cash;
	ActionCommand Back;
	NotifyCommand<ShopCategoryName> SelectCategory; // brings it into view, also right after the shop was opened

	SHOWN_WITH(PopupViewModelBase, Cash, SelectCategory)
};

} // namespace rooftop
