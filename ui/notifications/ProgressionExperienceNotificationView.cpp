/*
 * Animates gained experience in three steps that the view model starts: fill the bar, level up,
 * hide. Each step calls Begin, which kills the running sequence and makes a new one, and ends by
 * executing a command through which the next step can follow. _isProgressActive spans all steps
 * from the first fill to the end of hiding, so that the entrance plays once however many levels
 * are gained. OnUnbind restores what a stopped animation has changed.
 */
#include "ui/notifications/ProgressionExperienceNotificationView.h"

#include "base/text/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/tweens/TweenUtility.h"
#include "ui/effects/CounterTweenExtensions.h"
#include "ui/notifications/ProgressionExperienceNotificationViewModel.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressionExperienceNotificationView, ViewBase, CurrentLevel, CurrentExperience, ExperienceProgress,
	SliderFill, ExperienceWrapper, ExperienceText)

namespace {

constexpr const char* LevelPattern = "{0}<size=50%> lvl";
constexpr Vector3 WayOfTheGain{0, -50, 0};

} // namespace

ProgressionExperienceNotificationViewModel& ProgressionExperienceNotificationView::Gain() const
{
	return static_cast<ProgressionExperienceNotificationViewModel&>(*_viewModel);
}

void ProgressionExperienceNotificationView::Begin()
{
	_sequence.Kill();
	_sequence = Sequence::Create();
	_sequence.SetTarget(*this);
}

void ProgressionExperienceNotificationView::ShowNotification()
{
	// For a gain from 80 to 100 of 100 the bar fills up here; after the level-up the next call may
	// run from 0 to 30 of 120.
	const int start = Gain().CurrentLevelExperience.Value();
	const int end = Gain().CurrentLevelExperienceGained.Value();
	const int full = Gain().ExperienceForNextLevel.Value();
	Begin();
	ExperienceProgress->MaxValue = static_cast<float>(full);
	ExperienceProgress->SetValue(static_cast<float>(start));
	// The entrance goes into the sequence first, so the bar fills only once it is visible. After a
	// level-up the view is still shown and goes straight on to the fill.
	if (!_isProgressActive)
		Enter();
	auto textOf = [full](int experience) { return Format("{0}/{1}", experience, full); };
	_sequence.Append(CounterTweenExtensions::DOCounter(*CurrentExperience, start, end, 1, textOf));
	// Runs beside the counter but 0.2 seconds longer, so the bar decides when the step is
	// complete.
	_sequence.Join(Tween::To(*ExperienceProgress, &Slider::Value, &Slider::SetValue, static_cast<float>(end), 1.2f));
	_sequence.OnComplete([this] { Gain().ShowProgressionAnimationCompleted.Execute(); });
}

void ProgressionExperienceNotificationView::Enter()
{
	_isProgressActive = true;
	// Must be read before the move below starts; OnUnbind puts the gain back here.
	_placeOfTheGain = ExperienceWrapper->Object().LocalPosition();
	CanvasGroup->Opacity = 0;
	ExperienceWrapper->Opacity = 0;
	CurrentLevel->Text = Format(LevelPattern, Gain().CurrentLevel.Value());
	CurrentExperience->Text =
		Format("{0}/{1}", Gain().CurrentLevelExperience.Value(), Gain().ExperienceForNextLevel.Value());
	ExperienceText->Text = Format("+ {0}", Gain().TotalExperienceGained.Value());
	// Texts and opacities are set before this, so nothing old can be seen when the object becomes
	// active.
	Object().SetActive(true);
	_sequence.Append(TweenUtility::FadeTo(*CanvasGroup, 1, FadeTime));
	_sequence.Append(TweenUtility::FadeTo(*ExperienceWrapper, 1, FadeTime));
	_sequence.Join(ObjectTweens::MoveBy(ExperienceWrapper->Object(), WayOfTheGain, FadeTime));
}

void ProgressionExperienceNotificationView::ShowLevelUpAnimation(int nextLevel)
{
	Begin();
	// The level changes at the start of the sequence, while the full bar is still fading.
	_sequence.Call([this, nextLevel] {
		Gain().ChangeProgressionLevel.Execute();
		CurrentLevel->Text = Format(LevelPattern, nextLevel);
	});
	// The fill has two colours, and both need the same alpha to fade evenly.
	auto fade = [](Image& fill, float alpha) {
		fill.SetAlpha(alpha);
		fill.SecondColor.a = alpha;
	};
	_sequence.Append(Tween::To(
		*SliderFill, [](const Image& fill) { return fill.Color.a; }, fade, 0.0f, 0.4f));
	// Makes the fill visible again and empties the bar together, so the next ShowNotification
	// finds it ready.
	_sequence.OnComplete([this, fade] {
		fade(*SliderFill, 1);
		ExperienceProgress->SetValue(0);
		Gain().ShowLevelUpAnimationCompleted.Execute();
	});
}

void ProgressionExperienceNotificationView::HideNotification()
{
	Begin();
	// Undoes the move of Enter: 50 down there, 50 up here. The gain is then at rest again, where
	// the next Enter reads its place.
	_sequence.Append(ObjectTweens::MoveBy(ExperienceWrapper->Object(), -WayOfTheGain, FadeTime));
	_sequence.Join(TweenUtility::FadeTo(*ExperienceWrapper, 0, FadeTime));
	_sequence.Append(TweenUtility::FadeTo(*CanvasGroup, 0, FadeTime));
	_sequence.OnComplete([this] {
		_isProgressActive = false;
		Object().SetActive(false);
		Gain().NotificationHidden.Execute();
	});
}

// A notification that is cut short leaves everything as the next one needs it.
void ProgressionExperienceNotificationView::OnUnbind()
{
	_sequence.Kill();
	// If the view never entered, or has finished hiding, the gain is at rest and there is nothing
	// to restore. Clearing the flag lets the next fill play the entrance again.
	if (!std::exchange(_isProgressActive, false))
		return;
	// A level-up may have been stopped with the fill half faded.
	SliderFill->SetAlpha(1);
	SliderFill->SecondColor.a = 1;
	ExperienceWrapper->Object().SetLocalPosition(_placeOfTheGain);
}

} // namespace rooftop
