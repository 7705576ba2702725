/*
 * Connects the two buttons to their commands and shows or hides the close button; without it only
 * the update button is left.
 */
#include "ui/popups/ForceUpdateView.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ForceUpdateView, ViewBase, Close, UpdateButton)

void ForceUpdateView::SetHasCloseButton(bool hasCloseButton) { Close->Object().SetActive(hasCloseButton); }

void ForceUpdateView::OnBind()
{
	OnClick(*Close, ViewModel()->Close);
	OnClick(*UpdateButton, ViewModel()->UpdateClick);
}

} // namespace rooftop
