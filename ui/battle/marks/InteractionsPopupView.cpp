/*
 * Turns the prompt's button on and off, moves it between two heights and hands each click on to
 * the view model.
 */
#include "ui/battle/marks/InteractionsPopupView.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(InteractionsPopupView, ViewBase, Root, Button, ButtonRectTransform, ButtonLabel, UnavailableImage, YOffset)

void InteractionsPopupView::OnBind()
{
	OnClick(*Button, [this] { ViewModel()->InteractionClick.Execute(); });
}

void InteractionsPopupView::SetActiveButton(bool isActive) { Root->SetActive(isActive); }

void InteractionsPopupView::MoveVertical(bool isDown)
{
	// The height is set, not added, so repeated calls don't push it further.
	ButtonRectTransform->SetPosition({ButtonRectTransform->Position().x, isDown ? YOffset : 0});
}

} // namespace rooftop
