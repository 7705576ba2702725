/*
 * Writes the seconds left and plays a warning animation as they run out. SetTime picks the text
 * and the animation anew at each call.
 */
#include "ui/battle/missions/TimerPopupView.h"

#include "base/text/Format.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/Label.h"

namespace rooftop {

DESCRIBE_DERIVED(TimerPopupView, ViewBase, TimerRoot, TimerLabel, TimerAnimation, Below10AnimationName, Below0AnimationName,
	DecimalsAfter)
RULE(TimerPopupView, Below10AnimationName, Names("clip"))
RULE(TimerPopupView, Below0AnimationName, Names("clip"))

void TimerPopupView::SetTime(float seconds)
{
	// With DecimalsAfter at 5, 4.5 reads "4.50" and 5.2 reads 6, rounded up.
	if (seconds <= DecimalsAfter)
		TimerLabel->Text = Format("{0:0.00}", seconds);
	else
		TimerLabel->SetNumber(static_cast<int>(std::ceil(seconds)));

	// The clip for the last ten seconds starts only when none is playing, so that frequent calls
	// leave it running; the clip for zero doesn't wait for it.
	if (seconds > 10)
		StopWarning();
	else if (seconds <= 0)
		TimerAnimation->Play(Below0AnimationName);
	else if (!TimerAnimation->IsPlaying())
		TimerAnimation->Play(Below10AnimationName);
}

void TimerPopupView::SetIsActive(bool isActive)
{
	StopWarning();
	TimerRoot->SetActive(isActive);
}

void TimerPopupView::Hide(const CompleteAction& done)
{
	WindowBase::Hide(done);
	StopWarning();
}

void TimerPopupView::StopWarning()
{
	TimerAnimation->Stop();
	TimerLabel->Object().SetLocalScale(Vector3::One);
	TimerLabel->Color = {1, 1, 1, 1};
}

} // namespace rooftop
