/*
 * Fades a cover in and out through a bool parameter of the animator and waits for ShowDuration to
 * know when it has ended. Show and Hide note the last wish in _isWanted, and EndTransition
 * compares it with what was reached.
 */
#include "ui/popups/FadePopupView.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/Image.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(FadePopupView, ViewBase, Animator, ShowAnimation, FadeImage, LoadingSprite,
	LoadingImageColor, FadeImageColor, ShowDuration, ShowParameter)

void FadePopupView::SetIsLoadingSpriteEnabled(bool isEnabled)
{
	FadeImage->Color = isEnabled ? LoadingImageColor : FadeImageColor;
	FadeImage->Sprite = isEnabled ? LoadingSprite : SpriteAssetId();
}

void FadePopupView::InitAnimatorParameters()
{
	// The animator's first parameter and the clip's length replace the values set on the view.
	if (const auto& controller = Animator->Controller; controller && !controller->Parameters.IsEmpty())
		ShowParameter = controller->Parameters[0].Name;
	if (ShowAnimation)
		ShowDuration = ShowAnimation->Length;
}

void FadePopupView::Show(const CompleteAction& onComplete)
{
	_isWanted = true;
	if (!_isShowed)
	{
		Object().SetActive(true);
		SetShowState(true, onComplete);
		return;
	}
	if (onComplete)
		onComplete();
	ViewModel()->OnFadeAnimationFinish.Execute(true);
}

void FadePopupView::Hide(const CompleteAction& onComplete)
{
	_isWanted = false;
	if (_isShowed)
	{
		SetShowState(false, onComplete);
		return;
	}
	if (onComplete)
		onComplete();
	ViewModel()->OnFadeAnimationFinish.Execute(false);
}

void FadePopupView::SetShowState(bool isShown, const CompleteAction& onComplete)
{
	// Otherwise the transition being replaced would still end later and set its own state.
	Flows().Stop();
	Animator->SetBool(ShowParameter, isShown);
	// Counts as not shown from the start of the fade-out, so a Show that comes meanwhile fades in
	// again.
	if (!isShown)
		_isShowed = false;
	if (ShowDuration == 0)
		EndTransition(isShown, onComplete);
	else
		Flows().Start(CoroutineExtention::WaitForRealTimeAndStart(
			ShowDuration, [this, isShown, onComplete] { EndTransition(isShown, onComplete); }));
}

// The action may show or hide the popup again.
void FadePopupView::EndTransition(bool isShown, const CompleteAction& onComplete)
{
	_isShowed = isShown;
	if (onComplete)
		onComplete();
	// If the action called Show, the object must stay active for the new fade-in.
	if (!isShown && !_isWanted)
		Object().SetActive(false);
	ViewModel()->OnFadeAnimationFinish.Execute(isShown);
	// Carries out a Hide that came during the fade-in. That call was already answered, hence the
	// empty action. If the action itself called Hide, _isShowed is false by now and nothing starts
	// twice.
	if (_isShowed && !_isWanted)
		SetShowState(false, {});
}

} // namespace rooftop
