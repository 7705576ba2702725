/*
 * Turns touches on a button into the states of a quick time event, and shows its progress and
 * result. A touch reports `Press` and starts a timer that reports `Hold`; lifting or leaving stops
 * the timer and reports `Release`.
 */
#include "ui/battle/input/QTEButtonView.h"

#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"

namespace rooftop {

DESCRIBE_DERIVED(QTEButtonView, ViewBase, Icon, TapHint, TapActiveAnimations, ProgressImage, ClickButton, Animator,
	SuccessAnimation, FailAnimation)

void QTEButtonView::OnBind()
{
	OnClick(*ClickButton, ViewModel()->Click);
	WhileBound(ClickButton->OnDown.Subscribe([this] {
		ViewModel()->SetButtonState.Execute(QTEButtonState::Press);
		// A second touch without a release between would otherwise leave two timers running.
		_hold.Stop();
		_hold = Flows().Start(WaitForHoldState());
	}));
	WhileBound(ClickButton->OnUp.Subscribe([this] { PointerUp(); }));
	// A finger that slides off counts as lifted, so `Release` may come more than once for one
	// touch.
	WhileBound(ClickButton->OnExit.Subscribe([this] { PointerUp(); }));
}

Flow<> QTEButtonView::WaitForHoldState()
{
	// In real time, so slowed game time doesn't delay it. A touch of 0.1 seconds gives `Press` and
	// `Release`; one of 0.4 seconds gives `Hold` in between.
	co_await RealSeconds(0.25);
	ViewModel()->SetButtonState.Execute(QTEButtonState::Hold);
}

void QTEButtonView::PointerUp()
{
	_hold.Stop();
	ViewModel()->SetButtonState.Execute(QTEButtonState::Release);
}

void QTEButtonView::SetIsActiveTap(bool isActive)
{
	TapHint->SetActive(isActive);
	TapActiveAnimations->SetActive(isActive);
}

void QTEButtonView::SetPosition(Vector2 position) { Object().Find<Rectangle>()->SetPosition(position); }
void QTEButtonView::SetProgressImage(float progress) { ProgressImage->FillAmount = progress; }
void QTEButtonView::SetVisibility(float visibility) { CanvasGroup->Opacity = visibility; }

void QTEButtonView::PlayFinalAnimation(bool isSuccess)
{
	Animator->Clip = isSuccess ? SuccessAnimation : FailAnimation;
	Animator->Play();
}

} // namespace rooftop
