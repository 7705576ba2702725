#pragma once

#include "base/ids/ShopCategoryName.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/shop/ShopPopupViewModel.h"

namespace rooftop {

// Opens the shop over the window that shows, with one of its categories in view.
inline void OpenShop(IPopupProvider& popups, const ShopCategoryName& category = ShopCategoryName::Currency)
{
	popups.Show<ShopPopupViewModel>({}, true)->SelectCategory.Execute(category);
}

} // namespace rooftop
