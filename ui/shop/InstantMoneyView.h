#pragma once

#include "base/maths/Color.h"
#include "engine/tween/Sequence.h"
#include "ui/core/View.h"
#include "ui/shop/InstantMoneyViewModel.h"

namespace rooftop {

class Image;
class Label;
class ProcessingButtonView;

// A ringing alarm clock that offers cash for an ad until its ring is empty.
class InstantMoneyView : public View<InstantMoneyView, InstantMoneyViewModel>
{
public:
	Ref<rooftop::CanvasGroup> AlarmClock;     // all of it
	Ref<Image> VibrationTop;
	Ref<Image> VibrationInner;
	Ref<Image> VibrationOuter;
	Ref<Image> AlarmClockCircle;
	Color StartClockCircleColor;
	Color EndClockCircleColor;
	Ref<SceneObject> AlarmClockBody;          // shakes
	Ref<Label> CashAmount;
	Ref<Button> WatchButton;
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	Ref<Image> PaidWatchSprite;
	Ref<SceneObject> ErrorTextTransform;      // where hints appear and cash begins to fly

	void ShowAnimation();
	void HideAnimation();

	DESCRIBED(InstantMoneyView)

protected:
	void OnBind() override;

private:
	void PlayStart();
	void PlayRinging();
	void PlayCountdown();

	bool _isShowing = false;
	Sequence _start;
	Sequence _ringing;
	Tween _countdown;
	Tween _hide;
};

} // namespace rooftop
