/*
 * Colours the hero sense button, shows or hides it, and runs its animation. `_isAnimationPlay`
 * keeps the last request, and `ShowAnimation` applies it again when the component is enabled or
 * its visibility is set, provided that the button is active. The animation calls back into
 * `PlayHaptic`, which limits how often the event goes out.
 */
#include "ui/battle/input/HeroSenseInputView.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "studio/canvas/AnimatedImage.h"
#include "ui/effects/AnimationExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroSenseInputView, Component, MainIcon, ActiveBackrgoundColor, DisabledBackrgoundColor, Animation,
	Button)

void HeroSenseInputView::SetIsActive(bool isActive)
{
	_isActive = isActive;
	MainIcon->Color = isActive ? DisabledBackrgoundColor : ActiveBackrgoundColor;
}

void HeroSenseInputView::SetIsVisible(bool isVisible)
{
	Button->Object().SetActive(isVisible);
	if (auto* feedback = Object().Find<AnimatedImage>())
		feedback->IsTouchEnabled = isVisible;
	ShowAnimation();
}

void HeroSenseInputView::PlayAnimation(bool isPlayed)
{
	// Kept even while the button isn't active, for `ShowAnimation` to pick up later.
	_isAnimationPlay = isPlayed;
	if (isPlayed)
		Animation->Play();
	else
		StopAnimation();
}

void HeroSenseInputView::ShowAnimation()
{
	if (_isActive)
		PlayAnimation(_isAnimationPlay);
}

void HeroSenseInputView::StopAnimation()
{
	// Allows two more haptics for the next run.
	_hapticPlayCounter = 0;
	AnimationExtensions::StopAtStart(*Animation);
}

void HeroSenseInputView::PlayHaptic()
{
	// In a looping clip the first two calls raise the event, and from the third on they are
	// dropped until `StopAnimation`.
	if (_hapticPlayCounter >= HapticPlayCount)
		return;
	++_hapticPlayCounter;
	OnPlayHaptic.Raise();
}

} // namespace rooftop
