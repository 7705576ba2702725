/*
 * Fills the calendar of daily rewards and collects from it. On showing, each day of the selected
 * sequence gets a cell, whose state follows from comparing its day with the current one. The cells
 * live in the window's model and are used again at the next showing, so what depends on the state
 * has to be set anew. The shared button and the cells themselves both end in Collect, which takes
 * the reward, reports it and passes it on. Meanwhile a cell's timer can make its day available
 * without another showing.
 */
#include "app/windows/rewards/DailyRewardsPopupViewMediator.h"

#include "engine/scene/SceneObject.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/IAssetDatabase.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/dailyrewards/DailyRewardViewSetConfig.h"
#include "metagame/config/dailyrewards/IDailyRewardViewConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/skills/ISkillFactory.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/widgets/ContentItemViewModel.h"

#include <algorithm>

namespace rooftop {

bool DailyRewardsPopupViewMediator::CanShow() { return _features.Get().IsWeeklyDailyRewardsEnabled; }

void DailyRewardsPopupViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { Window.Hide.Execute(); }));
	// The day is looked up at the press and not at the showing, since the timer may have made one
	// available in between. If there is none, the press does nothing.
	WhileShown(Window.ClaimReward.Subscribe([this] {
		if (const DailyRewardViewModel* today = DayToCollect())
			Collect(*today);
	}));
	ShowLook();
	ShowDays();
	// This must follow ShowDays, which sets the states that DayToCollect searches. With no day to
	// collect, the event carries -1.
	const DailyRewardViewModel* today = DayToCollect();
	_analytics.DailyRewardScreenOpenedEvent(today ? today->Day.Value() : -1,
		Window.OpeningReason == OpeningReasonType::Auto ? "Auto" : "Manual");
}

void DailyRewardsPopupViewMediator::OnHide()
{
	_analytics.DailyRewardScreenClosedEvent();
}

void DailyRewardsPopupViewMediator::ShowLook()
{
	const DailyRewardViewConfig& look = _looks.Get();
	Window.BackgroundSprite.Set(_assets.GetSprite(look.BackgroundSprite));
	Window.RewardWrapperColor.Set(look.RewardWrapperColor);
	if (!look.ButtonSprite.IsMissingOrEmpty()) // the default look may go without
		Window.ButtonSprite.Set(_assets.GetSprite(look.ButtonSprite));
}

void DailyRewardsPopupViewMediator::ShowDays()
{
	// One sequence serves the whole pass, so that all the cells are judged by the same current
	// day.
	const DailyRewardSequence sequence = Sequence();
	const std::vector<DailyRewardInfo> days = _rewards.GetDailyRewards(sequence.DailyRewardSequenceId());
	Collection<std::shared_ptr<DailyRewardViewModel>>& cells = Window.RewardsViewModel.Items;
	// Going backwards keeps the indexes still to be visited valid after a removal. If days 1 to 7
	// were shown and only 1 to 5 remain, index 6 goes first and then index 5.
	for (int i = cells.Count() - 1; i >= 0; --i) // of a longer calendar, shown before
		if (std::ranges::find(days, cells[i]->Day.Value(), &DailyRewardInfo::Day) == days.end())
			cells.RemoveAt(i);
	// ShowDay only turns the button on, so it has to be off before the first day is shown.
	Window.IsCollectButtonActive.Set(false);
	for (const DailyRewardInfo& day : days)
		ShowDay(CellOf(day.Day), day, sequence);
}

// Finds the cell of a day or appends a new one. A new cell doesn't know its day until ShowDay sets
// it. The reference stays good when more cells are added, because the collection holds pointers.
DailyRewardViewModel& DailyRewardsPopupViewMediator::CellOf(int day)
{
	for (const auto& cell : Window.RewardsViewModel.Items)
		if (cell->Day.Value() == day)
			return *cell;
	auto cell = std::make_shared<DailyRewardViewModel>();
	Window.RewardsViewModel.Items.Add(cell);
	return *cell;
}

// Only the current day depends on whether a reward is waiting. If it is day 3, days 1 and 2 are
// collected, day 4 is unavailable, and day 3 is either available or due next.
static DailyRewardState StateOf(int day, const DailyRewardSequence& sequence)
{
	if (day < sequence.CurrentDay())
		return DailyRewardState::Collected;
	if (day > sequence.CurrentDay())
		return DailyRewardState::UnavailableForCollect;
	return sequence.HasRewardToCollect() ? DailyRewardState::AvailableForCollect : DailyRewardState::AvailableNextDay;
}

void DailyRewardsPopupViewMediator::ShowDay(DailyRewardViewModel& cell, const DailyRewardInfo& info,
	const DailyRewardSequence& sequence)
{
	const DailyRewardViewConfig& look = _looks.Get();
	const bool isTapped = look.Type == DailyRewardViewType::Default; // the others are collected by the button
	const DailyRewardState state = StateOf(info.Day, sequence);
	const bool isReady = state == DailyRewardState::AvailableForCollect;

	const auto reward = _items.CreateItemViewModel(*info.RewardContent);
	cell.TimeLeft = sequence.DailyRewardTimer().RemainingTime();
	cell.IsFreeLabelActive = isTapped;
	cell.SkillPreviewVideoClip = PreviewOf(info);
	cell.RewardImage.Set(reward->IconSprite.Value());
	cell.RewardAmount.Set(reward->Amount.Value());
	cell.RewardLabel.SetAndTell(info.LocalizedRewardLabelKey); // with the amount
	cell.Day.Set(info.Day);
	cell.IsHighlighted.Set(info.IsHighlighted);
	// The label needs all three: a look with the shared button, a highlighted day and a character
	// as the reward.
	cell.IsHeroLabelActive.Set(!isTapped && info.IsHighlighted
		&& dynamic_cast<const CharacterContent*>(info.RewardContent->Content.Get()));
	cell.RewardState.SetAndTell(state);
	if (info.IsHighlighted)
	{
		cell.RewardBg.Set(_assets.GetSprite(look.HighlightedBackground));
		cell.HighlightedBorder.Set(_assets.GetSprite(look.HighlightedBorder));
	}
	else
		cell.RewardBg.Set(_assets.GetSprite(isReady ? info.AvailableBackgroundSpriteId : info.UnavailableBackgroundSpriteId));

	// The subscription comes before StartTimer, so that no update is missed. Only the current day,
	// while it still waits for its reward, starts the timer.
	WhileShown(cell.UpdateTimer.Subscribe([this](DailyRewardViewModel& day) { ShowTimeLeft(day); }));
	if (state == DailyRewardState::AvailableNextDay)
		cell.StartTimer.Execute();
	cell.TryPlayClip.Execute();

	// The ready day is drawn 15 percent larger where the shared button collects it. The others are
	// set back to normal size explicitly, since a used cell may still be enlarged from an earlier
	// showing.
	const bool isLarge = isReady && !isTapped;
	if (cell.Transform)
		cell.Transform->SetLocalScale(isLarge ? Vector3(1.15f, 1.15f, 1) : Vector3::One);
	if (isTapped)
		WhileShown(cell.ObtainReward.Subscribe([this](DailyRewardViewModel& day) { Collect(day); }));
	else if (isReady)
		Window.IsCollectButtonActive.Set(true);
}

// The skill is created just to learn the id of its clip. The result is null for a reward that is
// no skill, and for a skill without a clip.
std::shared_ptr<const VideoClip> DailyRewardsPopupViewMediator::PreviewOf(const DailyRewardInfo& info) const
{
	const auto* content = dynamic_cast<const SkillContent*>(info.RewardContent->Content.Get());
	if (!content)
		return nullptr;
	const VideoClipAssetId clip = _skills.Create(content->SkillId, 0)->VideoClipId();
	return clip.IsMissingOrEmpty() ? nullptr : _assets.GetVideoClip(clip);
}

DailyRewardSequence DailyRewardsPopupViewMediator::Sequence() const
{
	return _sequences.Get(Window.SelectedDailyRewardSet.Value());
}

// The pointer belongs to the window's collection and is good only as long as the cell stays there.
DailyRewardViewModel* DailyRewardsPopupViewMediator::DayToCollect() const
{
	for (const auto& cell : Window.RewardsViewModel.Items)
		if (cell->RewardState.Value() == DailyRewardState::AvailableForCollect)
			return cell.get();
	return nullptr;
}

// The next day may begin while the player looks.
void DailyRewardsPopupViewMediator::ShowTimeLeft(DailyRewardViewModel& cell)
{
	// The sequence is fetched again at each update, since one kept from the showing would not tell
	// that the next day has begun.
	const DailyRewardSequence sequence = Sequence();
	cell.TimeLeft = sequence.DailyRewardTimer().RemainingTime();
	// The time left is already refreshed at this point. Once the state below is set, later updates
	// return here, so the switch is made once.
	if (cell.RewardState.Value() == DailyRewardState::AvailableForCollect || !sequence.HasRewardToCollect())
		return;
	Window.IsCollectButtonActive.Set(true);
	cell.RewardState.Set(DailyRewardState::AvailableForCollect);
	// A cell doesn't keep the info it was filled from, so the background is found again by the
	// day.
	for (const DailyRewardInfo& day : _rewards.GetDailyRewards(sequence.DailyRewardSequenceId()))
		if (day.Day == cell.Day.Value())
			cell.RewardBg.Set(_assets.GetSprite(day.AvailableBackgroundSpriteId));
}

// Who asked for the calendar sees his reward at once. At the start others come first, and whoever showed it then goes on
// as soon as it hides.
void DailyRewardsPopupViewMediator::Collect(const DailyRewardViewModel& cell)
{
	// The service is given only the set and picks the day itself; the cell just supplies the day
	// for the report. A null reward is reported with an empty string and passed on as empty
	// contents.
	const std::shared_ptr<const IContent> reward =
		_rewards.CollectCurrentDailyReward(Window.SelectedDailyRewardSet.Value());
	_analytics.DailyRewardScreenClaimedEvent(cell.Day.Value(), reward ? AnalyticUtility::GetRewardString(*reward) : "");
	const Contents given = reward ? Contents{reward} : Contents();
	// The queue must be filled before Hide, or whoever goes on at that moment would not find the
	// reward in it. A manual opening claims after Hide, so that the reward doesn't appear under
	// the calendar.
	if (Window.OpeningReason == OpeningReasonType::Auto)
		_claims.EnqueueContent(given);
	Window.Hide.Execute();
	if (Window.OpeningReason == OpeningReasonType::Manual)
		_claims.ClaimContent(given);
}

} // namespace rooftop
