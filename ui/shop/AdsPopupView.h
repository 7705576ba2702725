/*
 * Frames an ad with a close button that the view model shows and hides through commands, and whose
 * click executes the view model's `Close`.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/shop/AdsPopupViewModel.h"

namespace rooftop {

// The frame around a rectangle ad.
class AdsPopupView : public View<AdsPopupView, AdsPopupViewModel>
{
public:
	Ref<Button> CloseButton;

	void ShowCloseButton() { SetShown(CloseButton, true); }
	void HideCloseButton() { SetShown(CloseButton, false); }

	DESCRIBED(AdsPopupView)

protected:
	void OnBind() override { OnClick(*CloseButton, ViewModel()->Close); }
};

} // namespace rooftop
