/*
 * Shows or hides the button together with its label and ad icon, and starts its animation when it
 * appears.
 */
#include "ui/battle/cash/OpenBoxInputView.h"

#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(OpenBoxInputView, ViewPart, Animation, Button, Lable, AdIcon)

void OpenBoxInputView::WhenEnabled() { Animation->Play(); }

// False also while a parent is inactive, even after `SetIsVisible(true)`.
bool OpenBoxInputView::IsVisible() const { return Object().IsActiveInHierarchy(); }

void OpenBoxInputView::SetIsVisible(bool isVisible)
{
	Object().SetActive(isVisible);
	// An object that was active already isn't enabled anew, so `WhenEnabled` can't be relied on
	// here.
	if (isVisible)
		Animation->Play();
}

void OpenBoxInputView::Show(bool isVisible, bool isAdsEnabled, const LocalizationId& label)
{
	SetIsVisible(isVisible);
	Lable->SetTerm(label);
	AdIcon->SetActive(isAdsEnabled);
}

} // namespace rooftop
