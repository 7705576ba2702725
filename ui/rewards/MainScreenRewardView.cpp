/*
 * Drives the main screen buttons that lead to a reward or count down to it. Each tick of the
 * countdown runs ShowTimeLeft, which has the view model refresh its time before the text is
 * written. The subscription button adds dimming to the common behaviour.
 */
#include "ui/rewards/MainScreenRewardView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "ui/widgets/Countdown.h"

namespace rooftop {

DESCRIBE_DERIVED(MainScreenRewardView, ViewBase, Timer, Button, CollectRoot, TimerRoot, Countdown)
DESCRIBE_DERIVED(MainScreenDailyRewardView, MainScreenRewardView)
DESCRIBE_DERIVED(MainScreenSubscriptionRewardView, MainScreenRewardView)
DESCRIBE_DERIVED(MainScreenOfferView, ViewBase, Timer, OpenOfferButton)

void MainScreenRewardView::SetIsActive(bool isActive) { Object().SetActive(isActive); }

void MainScreenRewardView::SetIsReady(bool isReady)
{
	// Exactly one of the two roots is active at a time.
	CollectRoot->SetActive(isReady);
	TimerRoot->SetActive(!isReady);
}

void MainScreenRewardView::StartTimer() { Countdown->Start(); }

void MainScreenRewardView::StopTimer() { Countdown->Stop(); }

void MainScreenRewardView::ShowTimeLeft()
{
	Reward().UpdateTimer.Execute();
	Timer->Text = Countdown->TextOf(Reward().TimeLeft.Value());
}

void MainScreenRewardView::OnBind()
{
	OnClick(*Button, Reward().Click);
	WhileBound(Countdown->Tick.Subscribe([this] { ShowTimeLeft(); }));
}

void MainScreenSubscriptionRewardView::SetIsReady(bool isReady)
{
	MainScreenRewardView::SetIsReady(isReady);
	// While the reward isn't ready the button stays visible at 0.4 opacity, with its timer.
	CanvasGroup->Opacity = isReady ? 1 : 0.4f;
}

void MainScreenOfferView::SetIsActive(bool isActive) { Object().SetActive(isActive); }

} // namespace rooftop
