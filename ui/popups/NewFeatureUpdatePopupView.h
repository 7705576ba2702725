/*
 * Declares a popup view whose only work of its own is to hook up two buttons on binding.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"

namespace rooftop {

class NewFeatureUpdatePopupView : public View<NewFeatureUpdatePopupView, NewFeatureUpdatePopupViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<Button> LookAtFeatureButton;

	DESCRIBED(NewFeatureUpdatePopupView)

protected:
	void OnBind() override;
};

} // namespace rooftop
