/*
 * Passes hits on to the step counter and fades it out after a pause. The setters do nothing until
 * CanShow is set. Each hit makes the panel opaque and starts the wait for hiding anew.
 */
#include "ui/battle/messages/HitsDamageView.h"

#include "base/text/Format.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/flow/Waits.h"
#include "ui/battle/messages/StepCounter.h"

namespace rooftop {

DESCRIBE_DERIVED(HitsDamageView, ViewBase, Counter, AutoHideTime, HideAnimationDuration, ItemHideDelay, ItemHideDuration)

namespace {

// Cut off, not rounded: 1.99 is x1.9.
std::string MultiplierText(float multiplier) { return Format("x{0:0.0}", std::floor(multiplier * 10) / 10); }

} // namespace

void HitsDamageView::SetDamageMultiplier(float multiplier)
{
	if (ViewModel()->CanShow.Value())
		Counter->ChangeText(MultiplierText(multiplier));
}

void HitsDamageView::SetMaxItemsCount(int count)
{
	if (!ViewModel()->CanShow.Value())
		return;
	// Marks go dark only when the number changes. This has to precede SetItemsCount, which sets
	// their opacity back to 1.
	if (std::exchange(_maxItemsCount, count) != count)
		Counter->HideItems();
	Counter->SetItemsCount(count);
}

void HitsDamageView::SetCurrentItemIndex(int index)
{
	if (!ViewModel()->CanShow.Value())
		return;
	Counter->ShowItem(index);
	Counter->Panel->Opacity = 1;
	_autoHide.Start(HideLater());
	// A new series starts at x1 at once, without the swelling.
	if (index == 0)
		Counter->Label->Text = MultiplierText(1);
}

void HitsDamageView::WhenEnabled() { Counter->Hide(); }

Flow<> HitsDamageView::HideLater()
{
	co_await Seconds(AutoHideTime);
	// Not awaited, so the panel and the marks fade side by side.
	StartFade(*Counter->Panel, HideAnimationDuration);
	// The last entry is the first mark lit, so the marks go out in the order in which they came.
	for (int i = Counter->Items.Count(); i-- > 0;)
	{
		co_await Seconds(ItemHideDelay);
		StartFade(*Counter->Items[i]->Object().Find<rooftop::CanvasGroup>(), ItemHideDuration);
	}
	Counter->HideItems();
}

void HitsDamageView::StartFade(rooftop::CanvasGroup& group, float duration)
{
	if (group.IsRunning())
		Flows().Start(Fade(group, duration));
}

// Fades faster and faster. Through a new hit it goes on, from the opacity that the hit gave it.
Flow<> HitsDamageView::Fade(rooftop::CanvasGroup& group, float duration)
{
	for (float time = 0; time < duration; time += FrameLoop::Current().Time().DeltaTime())
	{
		// The factors multiply: in four frames of a quarter of the duration the opacity goes 1,
		// 0.75, 0.375, 0.09.
		group.Opacity *= 1 - time / duration;
		co_await NextFrame();
	}
	// Reaches exactly 0, and does so at once for a duration of 0, which skips the loop.
	group.Opacity = 0;
}

} // namespace rooftop
