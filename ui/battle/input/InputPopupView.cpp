/*
 * Connects the touch controls with the view model in both directions. In each frame `LateUpdate`
 * copies the state of the joystick and the rotation area into it, and clicks and haptics are
 * passed on as commands. The other way, the methods here hand requests on to the skill layout, the
 * hero sense button and the joystick.
 */
#include "ui/battle/input/InputPopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Joystick.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/input/HeroSenseInputView.h"
#include "ui/battle/input/InputPopupSkillsViewVariant.h"
#include "ui/battle/input/RotationJoystick.h"

namespace rooftop {

DESCRIBE(SkillsViewVariant, Name, View)
DESCRIBE_DERIVED(InputPopupView, ViewBase, Joystick, RotationJoystick, SkillsViewVariants, HeroSense,
	PerformanceTrackingData)

void InputPopupView::OnBind()
{
	OnClick(*HeroSense->Button, ViewModel()->OnHeroSenseButtonClick);
	// Bound to the lifetime of the binding, because the handler uses `ViewModel()`.
	WhileBound(HeroSense->OnPlayHaptic.Subscribe([this] { ViewModel()->PlayHaptic.Execute(); }));
}

void InputPopupView::SetIsHeroSenseButtonActive(bool isActive) { HeroSense->SetIsActive(isActive); }
void InputPopupView::SetIsHeroSenseButtonAnimationPlayed(bool isPlayed) { HeroSense->PlayAnimation(isPlayed); }

void InputPopupView::SetJoystickPosition(Vector2 position) { Joystick->SetRestPosition(position); }

void InputPopupView::AddSkill(const std::shared_ptr<SkillInputViewModel>& skill)
{
	Skills().AddSkill(*ComponentFactory, skill);
}

// Takes the skill buttons away but leaves the joystick as it is.
void InputPopupView::Clear()
{
	Skills().Clear(*ComponentFactory);
	HeroSense->SetIsVisible(false);
}

void InputPopupView::SetAllButtonsEnabled()
{
	Skills().SetAllButtonsEnabled(true);
	SetJoystickEnabled(true);
}

// The hero sense button isn't affected by this, nor by `SetAllButtonsEnabled`; hiding and showing
// do include it.
void InputPopupView::SetAllButtonsDisabled()
{
	Skills().SetAllButtonsEnabled(false);
	SetJoystickEnabled(false);
}

void InputPopupView::HideAllButtons()
{
	Skills().SetAllButtonsVisible(false);
	HeroSense->SetIsVisible(false);
	SetJoystickEnabled(false);
}

void InputPopupView::ShowAllButtons()
{
	Skills().SetAllButtonsVisible(true);
	HeroSense->SetIsVisible(true);
	SetJoystickEnabled(true);
}

void InputPopupView::SetJoystickEnabled(bool isEnabled)
{
	Joystick->SetListening(isEnabled);
	// Half transparent while it doesn't listen. The base of the joystick must have a
	// `CanvasGroup`, as the result of the search is used unchecked.
	Joystick->Base->Object().Find<rooftop::CanvasGroup>()->Opacity = isEnabled ? 1 : 0.5f;
}

void InputPopupView::SetHeroSenseButtonVisibility(bool isVisible) { HeroSense->SetIsVisible(isVisible); }

void InputPopupView::SetButtonsEnabled(const std::vector<std::string>& families)
{
	Skills().SetButtonsEnabled(families);
}

// Raises the same events as lifted fingers would, with empty data, so listeners end their drags
// even though no real touch ended.
void InputPopupView::ReleaseInput()
{
	Joystick->OnUp.Raise({});
	RotationJoystick->OnUp.Raise({});
	Skills().ResetButtons();
}

// Clears what the fingers did: others go on reading it, but nothing updates it while the popup is hidden.
void InputPopupView::Hide(const CompleteAction& completeAction)
{
	ReleaseInput();
	// Comes after the release, so that zeros are what remains in the view model whatever the
	// release has set off.
	Tell({}, {}, false);
	WindowBase::Hide(completeAction);
}

void InputPopupView::LateUpdate()
{
	// Done in every frame, also without touches, so the values in the view model don't outlast the
	// input they came from.
	Tell(Joystick->Direction(), RotationJoystick->TakeRotation(), RotationJoystick->IsDrag());
}

void InputPopupView::Tell(Vector2 direction, Vector2 rotation, bool isScreenTouched)
{
	ViewModel()->Direction.Set(direction);
	ViewModel()->Rotation.Set(rotation);
	ViewModel()->IsScreenTouched.Set(isScreenTouched);
}

} // namespace rooftop
