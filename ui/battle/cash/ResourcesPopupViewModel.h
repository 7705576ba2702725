#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

enum class ResourceType
{
	Cash = 0,
	Toxin = 1,
};
ENUM(ResourceType, Cash, Toxin)

// The bar that counts cash and other resources.
struct ResourcesPopupViewModel : PopupViewModelBase
{
	Property<int> ResourceAmount;
	Property<SpriteAssetId> ResourceIcon;
	ActionCommand OpenCashShop;
	Property<bool> IsAddVisible;               // the button that leads to the shop
	NotifyCommand<ResourceType> SetCounterTo;

	SHOWN_WITH(PopupViewModelBase, (ResourceAmount, ResourceLabel), ResourceIcon, (IsAddVisible, ShopButton))
};

} // namespace rooftop
