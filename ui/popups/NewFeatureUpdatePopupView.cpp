/*
 * Sends the popup's two buttons straight to the view model's commands as soon as the view is
 * bound.
 */
#include "ui/popups/NewFeatureUpdatePopupView.h"

namespace rooftop {

DESCRIBE_DERIVED(NewFeatureUpdatePopupView, ViewBase, CloseButton, LookAtFeatureButton)

void NewFeatureUpdatePopupView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Back);
	OnClick(*LookAtFeatureButton, ViewModel()->LookAtFeatureClick);
}

} // namespace rooftop
