/*
 * Declares the view of the update popup, whose close button can be taken away through
 * SetHasCloseButton.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/popups/ForceUpdateViewModel.h"

namespace rooftop {

class ForceUpdateView : public View<ForceUpdateView, ForceUpdateViewModel>
{
public:
	Ref<Button> Close;
	Ref<Button> UpdateButton;

	void SetHasCloseButton(bool hasCloseButton);

	DESCRIBED(ForceUpdateView)

protected:
	void OnBind() override;
};

} // namespace rooftop
