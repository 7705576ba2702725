/*
 * Runs one cell of the reward calendar: its state, labels, countdown and skill preview. Setters
 * copy values from the view model into the widgets, and some read further plain fields there,
 * which must be filled beforehand. Each tick of the countdown asks the view model for a fresh time
 * and then prints it.
 */
#include "ui/rewards/DailyRewardView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Film.h"

namespace rooftop {

DESCRIBE_DERIVED(DailyRewardView, ViewBase, RewardBg, RewardImage, CollectBtn, FreeLabel, RewardLabel, VideoPlayer,
	DayLabel, DayLabelString, CompleteWrapper, HighlightWrapper, AvailableForCollectObjects, Tip, TipLabel, TipLabelString,
	HeroLabel, HighlightedBorder, Countdown)

void DailyRewardView::OnBind()
{
	ViewModel()->Transform = Object();
	WhileBound(Countdown->Tick.Subscribe([this] { ShowTimeLeft(); }));
	// The whole cell is clickable in any state, so the state is checked at the moment of the
	// click.
	OnClick(*CollectBtn, [this] {
		if (ViewModel()->RewardState.Value() == DailyRewardState::AvailableForCollect)
			ViewModel()->ObtainReward.Execute(*ViewModel());
	});
}

bool DailyRewardView::IsCurrentDay() const
{
	const DailyRewardState state = ViewModel()->RewardState.Value();
	return state == DailyRewardState::AvailableForCollect || state == DailyRewardState::AvailableNextDay;
}

void DailyRewardView::SetRewardState(DailyRewardState state)
{
	// None leaves the cell looking as it did.
	if (state == DailyRewardState::None)
		return;
	const bool canBeCollected = state == DailyRewardState::AvailableForCollect;
	CompleteWrapper->SetActive(state == DailyRewardState::Collected);
	SetShown(AvailableForCollectObjects, canBeCollected);
	// This follows the list above so that the label's own flag has the last word, even if the
	// label is in that list.
	if (canBeCollected)
		FreeLabel->SetActive(ViewModel()->IsFreeLabelActive);
	Tip->Opacity = state == DailyRewardState::AvailableNextDay ? 1 : 0;
	SetShown(VideoPlayer, IsCurrentDay() && ViewModel()->SkillPreviewVideoClip);
}

void DailyRewardView::SetDay(int day) { LocalizeExtensions::SetTermWithParams(*DayLabel, DayLabelString, day); }

void DailyRewardView::SetRewardLabel(const LocalizationId& term)
{
	// The amount is read only here, so it has to be set before the label term.
	LocalizeExtensions::SetTermWithAmount(*RewardLabel, term, ViewModel()->RewardAmount.Value());
}

void DailyRewardView::StartTimer() { Countdown->Start(); }

void DailyRewardView::ShowTimeLeft()
{
	ViewModel()->UpdateTimer.Execute(*ViewModel());
	const Duration left = ViewModel()->TimeLeft;
	// Hours are counted from the total, so 26 hours are passed as 26 and not as a day and 2.
	LocalizeExtensions::SetTermWithParams(*TipLabel, TipLabelString, left.Ticks() / Duration::TicksAnHour, left.Minutes());
}

void DailyRewardView::TryPlayClip()
{
	if (IsCurrentDay())
		VideoPlayer->Play(ViewModel()->SkillPreviewVideoClip);
}

} // namespace rooftop
