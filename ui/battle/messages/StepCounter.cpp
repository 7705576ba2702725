/*
 * Lights and darkens a row of marks and swells a label while its text changes. Marks are numbered
 * against the order of Items, so that number 0 is the last entry. Hide also makes the panel
 * transparent, and whoever shows a mark afterwards has to set the panel's opacity back to 1.
 */
#include "ui/battle/messages/StepCounter.h"

#include "engine/animation/AnimationPlayer.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/flow/Waits.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(StepCounter, Component, Items, Label, Panel, ScaleDelay, ScaleTime, ScaleMultiplier,
	ShowItemAnimationName, HideItemAnimationName)
RULE(StepCounter, ShowItemAnimationName, Names("clip"))
RULE(StepCounter, HideItemAnimationName, Names("clip"))

void StepCounter::WhenCreated()
{
	Hide();
}

void StepCounter::SetItemsCount(int count)
{
	for (int i = 0; i < Items.Count(); ++i)
	{
		// Of 5 entries and a count of 3, entries 4, 3 and 2 are switched on, 1 and 0 off.
		SceneObject& item = Items[Items.Count() - 1 - i]->Object();
		item.SetActive(i < count);
		item.Find<CanvasGroup>()->Opacity = 1;
	}
}

void StepCounter::ShowItem(int index)
{
	if (index >= 0 && index < Items.Count())
		Items[Items.Count() - 1 - index]->Play(ShowItemAnimationName);
}

// The clip is at its end at once, so that a mark that is switched off right now isn't lit when it comes back.
void StepCounter::HideItems()
{
	for (const Ref<AnimationPlayer>& item : Items)
	{
		item->Object().Find<CanvasGroup>()->Opacity = 0;
		item->Play(HideItemAnimationName);
		// The time is set before sampling, so that the pose applied is that of the clip's end.
		item->SetNormalizedTime(1);
		item->Sample();
	}
}

void StepCounter::Hide()
{
	HideItems();
	Panel->Opacity = 0;
}

void StepCounter::ChangeText(std::string text) { _swelling.Start(Swell(std::move(text))); }

// Owns its text, as the flow runs on after ChangeText has returned.
Flow<> StepCounter::Swell(std::string text)
{
	auto scale = [this](float from, float to) {
		return CoroutineExtention::StartLerp(ScaleTime, [label = Label.Get(), from, to](float part) {
			label->Object().SetLocalScale(Vector3::One * Lerp(from, to, part));
		});
	};
	co_await Seconds(ScaleDelay);
	co_await scale(1, ScaleMultiplier);
	// Changed while the label is largest. With a ScaleTime of 0.1 and a delay of 0.25 the whole
	// takes 0.45 seconds.
	Label->Text = std::move(text);
	co_await scale(ScaleMultiplier, 1);
}

} // namespace rooftop
