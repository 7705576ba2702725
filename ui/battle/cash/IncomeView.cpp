/*
 * Runs a label that counts up to incoming cash, waits and leaves. PlayCashAnimation starts an Add
 * flow, but only the first of these starts ShowCash; later ones raise _cashAmount, which the
 * running loop notices. Cash that comes while the label leaves waits until Complete clears
 * _isLeaving. Hiding the label moves what nobody saw go into _hiddenCash, from which
 * PlayAnimationAfterHide shows it again.
 */
#include "ui/battle/cash/IncomeView.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "studio/canvas/IntegerText.h"
#include "ui/effects/AnimationExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(IncomeView, ViewPart, Text, Animation, ShowCashView, HideCashView, DelayBeforeCollection)

bool IncomeView::IsVisible() const { return Object().IsActive(); }

void IncomeView::SetIsVisible(bool isVisible)
{
	if (isVisible == IsVisible())
		return;
	Object().SetActive(isVisible);
	if (isVisible)
		return AnimationExtensions::StopAtStart(*Animation);
	// Cash that is leaving has already raised PlayCollectEffect, so it isn't kept: of 150 with 100
	// leaving, 50 is kept, and otherwise all 150.
	_hiddenCash += _totalCashAmount - (_isLeaving ? _cashAmount : 0);
	Complete(std::exchange(_totalCashAmount, 0));
}

void IncomeView::PlayCashAnimation(
	int cash, std::function<void()> onComplete, std::function<void(int)> moveResource)
{
	_totalCashAmount += cash;
	_onComplete = std::move(onComplete);
	_moveResource = std::move(moveResource);
	if (Object().IsActiveInHierarchy())
		Flows().Start(Add(cash));
	else
		SetIsVisible(false); // its window is hidden: the cash shows when the window does
}

void IncomeView::PlayAnimationAfterHide()
{
	_totalCashAmount = _cashAmount = std::exchange(_hiddenCash, 0);
	_onComplete = {};
	_moveResource = {};
	_isPlaying = true;
	Flows().Start(ShowCash(false));
}

Flow<> IncomeView::Add(int cash)
{
	co_await Until([this] { return !_isLeaving; });
	_cashAmount += cash;
	if (!std::exchange(_isPlaying, true))
		co_await ShowCash(true);
}

Flow<> IncomeView::ShowCash(bool isCounting)
{
	const Clock& clock = FrameLoop::Current().Time();
	Animation->Play(ShowCashView);
	ShowNumber(0);
	// Cash that comes during the wait breaks it: after 100, another 50 counts from 100 to 150, and
	// the wait starts anew.
	while (_shownCash != _cashAmount)
	{
		if (isCounting)
			co_await CountTo(_cashAmount);
		ShowNumber(_cashAmount);
		const float delay = isCounting ? DelayBeforeCollection : DelayBeforeCollection / 2;
		for (float time = 0; time < delay && _shownCash == _cashAmount; time += clock.DeltaTime())
			co_await NextFrame();
	}
	_isLeaving = true;
	PlayCollectEffect.Raise();
	Animation->Play(HideCashView);
	co_await Until([this] { return !Animation->IsPlaying(); });
	// Has to come before Complete, which for a visible label calls _onComplete only at a total of
	// 0.
	_totalCashAmount -= _cashAmount;
	Complete(_cashAmount);
}

// Counts up to the sum within a second.
Flow<> IncomeView::CountTo(int cash)
{
	const Clock& clock = FrameLoop::Current().Time();
	const int start = _shownCash;
	for (float time = 0; time < 1; time += clock.DeltaTime())
	{
		// From 100 to 150, half a second gives 100 + 25.
		ShowNumber(start + static_cast<int>(time * static_cast<float>(cash - start)));
		co_await NextFrame();
	}
	ShowNumber(cash);
}

void IncomeView::ShowNumber(int cash)
{
	_shownCash = cash;
	IntegerText::SetText(*Text, cash, "+");
}

void IncomeView::Complete(int cash)
{
	_cashAmount = 0;
	_isPlaying = _isLeaving = false;
	if (_moveResource)
		_moveResource(cash);
	if (_onComplete && (_totalCashAmount == 0 || !IsVisible()))
		_onComplete();
}

} // namespace rooftop
