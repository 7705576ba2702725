/*
 * Runs the district buttons of a header: they shrink under the finger, grow back and click on
 * release, blink as a hint and play an unlock animation. The scale tweens start out from
 * _startScale, which SetScale sets by whether the button is the active one. _isUnlocking spans the
 * unlock animation, so that a button disabled halfway can still report its end.
 */
#include "ui/progress/DistrictProgressionHeaderButtonView.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/tweens/TweenUtility.h"
#include "ui/widgets/Tip.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionHeaderButtonView, ViewBase, PointerEvents, Icon, Title, Notification, Tooltip,
	GlowImage, GlowCanvasGroup, BlinkRectTransform, BlinkMoveAnimationConfig, UnlockFadeAnimationConfig, Animator)
DESCRIBE_DERIVED(DistrictProgressionHeaderButtonsView, ViewBase, Items, EmptyElement)

namespace {

constexpr float AnimationTime = 0.25f;
constexpr float RestingScale = 0.9f; // of all but the active one
// Taken off the resting scale, not multiplied: 1 goes down to 0.9, and 0.9 to 0.8.
constexpr float PressDepth = 0.1f;

} // namespace

void DistrictProgressionHeaderButtonView::OnBind()
{
	ViewModel()->ViewObject.Set(Object());
	WhileBound(PointerEvents->OnDown.Subscribe([this] { Press(); }));
	WhileBound(PointerEvents->OnUp.Subscribe([this] { Release(); }));
}

void DistrictProgressionHeaderButtonView::SetScale(bool isActive)
{
	// A tween that was still running would overwrite the scale set below.
	_press.Kill();
	_release.Kill();
	_startScale = isActive ? 1 : RestingScale;
	Object().SetLocalScale(Vector3::One * _startScale);
	SetShown(GlowImage, isActive);
}

Tween DistrictProgressionHeaderButtonView::ScaleTo(float scale)
{
	return ObjectTweens::ScaleTo(Object(), Vector3::One * scale, AnimationTime).SetUnscaled();
}

void DistrictProgressionHeaderButtonView::Press()
{
	const bool isEnabled = ViewModel()->State.Value() == DistrictProgressionHeaderButtonState::Enabled;
	// A press is ignored while either tween runs, so quick taps don't pile up.
	if (isEnabled && !_press.IsActive() && !_release.IsActive())
		_press = ScaleTo(_startScale - PressDepth);
}

void DistrictProgressionHeaderButtonView::Release()
{
	const DistrictProgressionHeaderButtonState state = ViewModel()->State.Value();
	// A disabled button never shrank, so there is nothing to grow back and the tip is its whole
	// answer.
	if (state == DistrictProgressionHeaderButtonState::Disabled)
		return Tooltip->Show();
	// A release while the button is still growing back is dropped together with its click.
	if (state != DistrictProgressionHeaderButtonState::Enabled || _release.IsActive())
		return;
	_press.Kill();
	_release = ScaleTo(_startScale); // ends if the click makes this the active one
	_tutorial.Kill();
	ViewModel()->Click.Execute(ViewModel()->DistrictId.Value());
}

void DistrictProgressionHeaderButtonView::StartBlinkAnimation()
{
	// Ends the earlier blink, or two endless sequences would drive the same objects.
	_tutorial.Kill();
	BlinkRectTransform->SetActive(true);
	SetShown(GlowImage, true);
	_tutorial = Sequence::Create();
	_tutorial.Append(TweenUtility::StartMove(*BlinkRectTransform, BlinkMoveAnimationConfig));
	// Join runs the fade alongside the move instead of after it. The loop has no end of its own: a
	// click, a new start or disabling the button kills it.
	_tutorial.Join(TweenUtility::StartFade(*GlowCanvasGroup, UnlockFadeAnimationConfig));
	_tutorial.SetLoops(-1).SetUnscaled();
}

void DistrictProgressionHeaderButtonView::PlayUnlockDistrictAnimation()
{
	// Stays set until the completion method below runs, either at the end of the animation or from
	// WhenDisabled.
	_isUnlocking = true;
	Animator->SetTrigger("Unlock");
}

void DistrictProgressionHeaderButtonView::UnlockInput() { ViewModel()->UnlockInput.Execute(); }

void DistrictProgressionHeaderButtonView::OnUnlockChinatownAnimationCompleted()
{
	// Cleared before the command, so if a handler disables the button, WhenDisabled doesn't report
	// the unlock a second time. The command carries this button's own district, whichever it is.
	_isUnlocking = false;
	ViewModel()->UnlockDistrictAnimationCompleted.Execute(ViewModel()->DistrictId.Value());
}

void DistrictProgressionHeaderButtonView::WhenDisabled()
{
	_press.Kill();
	_release.Kill();
	_tutorial.Kill();
	// A killed tween leaves the scale where it was, say at 0.85, so the button would come back at
	// the wrong size.
	Object().SetLocalScale(Vector3::One * _startScale);
	if (!_isUnlocking) // or else the player could touch nothing any more
		return;
	// Input is freed first and the unlock reported after it, so both commands are executed
	// although the animation was cut short.
	UnlockInput();
	OnUnlockChinatownAnimationCompleted();
}

void DistrictProgressionHeaderButtonsView::MoveEmptyElementToEnd()
{
	// The index comes from the present number of children, so this has to be called again after
	// more are added.
	EmptyElement->SetSiblingIndex(EmptyElement->Parent()->ChildCount());
}

} // namespace rooftop
