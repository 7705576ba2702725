/*
 * Runs the life of the cash offer on screen. Showing it plays the entrance and the countdown
 * together, and the end of the entrance starts the endless ringing. The offer goes when the
 * countdown ends or when the view model asks, whichever is first. `_isShowing` keeps repeated
 * calls from having an effect, and AnimationCompleted is executed after the clock has faded out.
 */
#include "ui/shop/InstantMoneyView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/tweens/TweenUtility.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(InstantMoneyView, ViewBase, AlarmClock, VibrationTop, VibrationInner, VibrationOuter, AlarmClockCircle,
	StartClockCircleColor, EndClockCircleColor, AlarmClockBody, CashAmount, WatchButton, WatchAdProcessingButton,
	PaidWatchSprite, ErrorTextTransform)

namespace {

constexpr float FadeTime = 0.3f;

} // namespace

void InstantMoneyView::OnBind()
{
	BindChild(*WatchAdProcessingButton, ViewModel()->WatchAdButton);
	ViewModel()->WatchAdButton.ViewTransform.Set(ErrorTextTransform);
	OnClick(*WatchButton, ViewModel()->TryShowAds);
}

void InstantMoneyView::ShowAnimation()
{
	// A second call while the offer shows must not restart its countdown.
	if (std::exchange(_isShowing, true))
		return;
	const InstantMoneyViewModel& offer = *ViewModel();
	AlarmClock->Object().Find<Rectangle>()->SetPosition({offer.AnchoredPositionX, offer.AnchoredPositionY});
	SetShown(PaidWatchSprite, offer.ShowPaidWatchSprite);
	CashAmount->SetNumber(offer.CashReward);
	// The offer may return while the last one still fades. That fade would deactivate the clock
	// when it ends, and the ringing lasts as long as the fade, so both must stop. The countdown
	// was already stopped by HideAnimation.
	_hide.Kill();
	_ringing.Kill();
	_start.Kill();
	PlayStart();
	PlayCountdown();
}

void InstantMoneyView::PlayStart()
{
	SceneObject& clock = AlarmClock->Object();
	const Vector3 scale = Vector3::One * ViewModel()->Scale;
	VibrationTop->SetAlpha(0);
	VibrationInner->SetAlpha(1);
	VibrationOuter->SetAlpha(1);
	AlarmClock->Opacity = 0;
	// The clock shrinks into place: with a Scale of 0.8 it starts at 1.2 and ends at 0.8.
	clock.SetLocalScale(scale * 1.5f);
	clock.SetActive(true);
	_start = Sequence::Create();
	_start.Append(TweenUtility::FadeTo(*AlarmClock, 1, FadeTime)).Join(ObjectTweens::ScaleTo(clock, scale, FadeTime));
	// Append waits for the first fade and Join runs beside it, so the entrance takes 0.3 + 0.3 =
	// 0.6 seconds before the ringing.
	_start.Append(TweenUtility::FadeTo(*VibrationInner, 0, FadeTime));
	_start.Join(TweenUtility::FadeTo(*VibrationOuter, 0, FadeTime));
	_start.SetTarget(*this).OnComplete([this] { PlayRinging(); });
}

// The lines flicker three times while the clock shakes, then it is quiet for a moment.
void InstantMoneyView::PlayRinging()
{
	constexpr float Step = 0.1f;
	constexpr float RingTime = 12 * Step;
	auto show = [this](float innerAlpha, float outerAlpha) {
		VibrationTop->SetAlpha(innerAlpha);
		VibrationInner->SetAlpha(innerAlpha);
		VibrationOuter->SetAlpha(outerAlpha);
	};
	// One flicker has four steps of inner and outer alpha. Twelve steps make three flickers; step
	// 5, for example, takes entry 5 % 4 = 1 and lights both.
	const std::pair<float, float> steps[] = {{1, 0}, {1, 1}, {0, 1}, {0, 0}};
	_ringing = Sequence::Create();
	for (int i = 0; i < 12; ++i)
	{
		const auto [inner, outer] = steps[i % 4];
		// The values are captured by copy, since the calls run long after the loop has ended.
		_ringing.Call([show, inner, outer] { show(inner, outer); }).Pause(Step);
	}
	// Inserted at 0, the shake runs beside the twelve steps instead of after them, and both last
	// 1.2 seconds.
	_ringing.Insert(0, Tween::Shake(7, RingTime, 10, [this](float degrees) {
		AlarmClockBody->SetLocalRotation(Quaternion::FromEuler({0, 0, degrees}));
	}));
	// With the quiet 0.7 seconds a round takes 1.9 seconds, and it repeats until it is killed.
	_ringing.Pause(0.7f).SetLoops(-1).SetTarget(*this);
}

void InstantMoneyView::PlayCountdown()
{
	// With a CollectRewardTime of 10, after 4 seconds `part` is 0.4 and the ring is still 0.6
	// full. The time includes the entrance.
	_countdown = Tween::Run(ViewModel()->CollectRewardTime, [this](float part) {
		AlarmClockCircle->FillAmount = 1 - part;
		AlarmClockCircle->Color = MixByHue(StartClockCircleColor, EndClockCircleColor, part);
	});
	_countdown.SetEase(Ease::Linear).SetTarget(*this).OnComplete([this] { HideAnimation(); });
}

void InstantMoneyView::HideAnimation()
{
	// Both the countdown and the view model can call this; the flag lets just the first call
	// through, so one showing isn't completed twice.
	if (!std::exchange(_isShowing, false))
		return;
	// An entrance that is cut short would otherwise fight the fade and start the ringing at its
	// end.
	_start.Kill();
	_countdown.Kill();
	_hide = TweenUtility::FadeTo(*AlarmClock, 0, FadeTime);
	_hide.SetTarget(*this).OnComplete([this] {
		// The clock rings on while it fades, and falls silent once it can't be seen.
		_ringing.Kill();
		AlarmClock->Object().SetActive(false);
		ViewModel()->AnimationCompleted.Execute();
	});
}

} // namespace rooftop
