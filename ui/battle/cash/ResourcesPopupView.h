/*
 * The view of the resource bar, with an amount and an icon; a click on its shop button goes to the
 * view model's `OpenCashShop`.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Label;

class ResourcesPopupView : public View<ResourcesPopupView, ResourcesPopupViewModel>
{
public:
	Ref<Label> ResourceLabel;
	Ref<Image> ResourceIcon;
	Ref<Button> ShopButton;

	DESCRIBED(ResourcesPopupView)

protected:
	void OnBind() override { OnClick(*ShopButton, ViewModel()->OpenCashShop); }
};

} // namespace rooftop
