/*
 * Shows the state of the main-screen buttons that lead to rewards or an offer. The daily and the
 * subscription button share one base, which reads its view model through a common reward type, so
 * one set of setters and timer methods serves both. The offer button stands apart, with a view
 * model and a timer label of its own.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/rewards/MainScreenDailyRewardViewModel.h"

namespace rooftop {

class Countdown;
class Label;

// What the buttons of the main screen that lead to rewards share.
class MainScreenRewardView : public ViewBase
{
public:
	Ref<Label> Timer;
	// The type is qualified because the member takes the same name, which would otherwise change
	// its meaning inside the class.
	Ref<rooftop::Button> Button;
	Ref<SceneObject> CollectRoot;
	Ref<SceneObject> TimerRoot;
	Ref<rooftop::Countdown> Countdown;

	void SetIsActive(bool isActive);
	void SetIsReady(bool isReady);
	void StartTimer();
	void StopTimer();

	DESCRIBED(MainScreenRewardView)

protected:
	void OnBind() override;

private:
	// The cast is unchecked: a view model must be bound, and it must derive from
	// MainScreenRewardViewModel.
	MainScreenRewardViewModel& Reward() const { return static_cast<MainScreenRewardViewModel&>(*_viewModel); }
	void ShowTimeLeft();
};

class MainScreenDailyRewardView
	: public View<MainScreenDailyRewardView, MainScreenDailyRewardViewModel, MainScreenRewardView>
{
	DESCRIBED(MainScreenDailyRewardView)
};

// Is pale while there is nothing to collect.
class MainScreenSubscriptionRewardView
	: public View<MainScreenSubscriptionRewardView, MainScreenSubscriptionRewardViewModel, MainScreenRewardView>
{
public:
	// Hides the base method instead of overriding it, so a call through the base type doesn't
	// reach this one.
	void SetIsReady(bool isReady);

	DESCRIBED(MainScreenSubscriptionRewardView)
};

class MainScreenOfferView : public View<MainScreenOfferView, MainScreenOfferViewModel>
{
public:
	Ref<Label> Timer;
	Ref<Button> OpenOfferButton;

	void SetIsActive(bool isActive);

	DESCRIBED(MainScreenOfferView)

protected:
	void OnBind() override { OnClick(*OpenOfferButton, ViewModel()->ClickToOffer); }
};

} // namespace rooftop
