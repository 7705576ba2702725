/*
 * Plays the notice about the next special reward. The base class starts `Run` when
 * `ShowNotification` is executed; it fills the view model, chooses victory or reward mode, and
 * plays the bar only if there is still something to win. Both ways out of `Run` execute
 * `HideNotification`, as the base class demands.
 */
#include "app/windows/battle/ArenaMissionCompleteProgressPopupViewMediator.h"

#include "engine/flow/Waits.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "metagame/info/IArenaViewInfo.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

// The arena is taken by value, since the coroutine goes on after its caller has returned and a
// reference could dangle across the waits.
Flow<> ArenaMissionCompleteProgressPopupViewMediator::Run(ArenaSet arena)
{
	const IArenaViewInfo& view = arena.ViewInfo();
	Fill(arena);
	if (view.StartWithVictoryMode)
		Window.ShowVictoryMode.Execute();
	else
		Window.ShowRewardMode.Execute();
	if (!IsAnythingToWin(arena))
	{
		Window.HideNotification.Execute();
		co_return;
	}
	// With a `FillDuration` of 2 and a `FillDelay` of 1, the notice hides about 3 seconds after
	// this.
	Window.FillProgress.Execute();
	co_await Seconds(view.FillDuration);
	Window.FillProgressCompleted.Execute();
	co_await Seconds(view.FillDelay);
	Window.HideNotification.Execute();
	_skins.TryShowSkinNotification();
}

void ArenaMissionCompleteProgressPopupViewMediator::Fill(const ArenaSet& arena)
{
	const IArenaViewInfo& view = arena.ViewInfo();
	const std::shared_ptr<ContentItemViewModel> reward = _items.CreateItemViewModel(*arena.CurrentRewards().at(0));
	Window.ArenaMissionsProgressBarCount = view.ProgressBarCount;
	Window.MissionCountText.SetAndTell(arena.CompletedMissionsCount()); // it may be another arena's bar
	Window.RewardAmount.Set(reward->Amount.Value());
	Window.RewardSprite.Set(reward->IconSprite.Value());
	Window.FillDuration.Set(view.FillDuration);
	Window.ArenaColor.Set(view.MainColor);
	Window.HeroBackgroundColor.Set(view.HeroBackgroundColor);
	Window.BackgroundColor.Set(view.BackgroundColor);
	// The view model is used again for each notice, so the old entries must go first. Both lists
	// grow together: the same index means the same hero in each.
	Window.HeroLevelsRequired.clear();
	Window.HeroSprites.clear();
	for (const IArenaContentItemViewInfo& item : view.ContentItemView)
	{
		Window.HeroLevelsRequired.push_back(item.LevelRequired);
		Window.HeroSprites.push_back(item.ProgressSprite);
	}
}

bool ArenaMissionCompleteProgressPopupViewMediator::IsAnythingToWin(const ArenaSet& arena) const
{
	const IArenaViewInfo& view = arena.ViewInfo();
	// Needs at least one entry, and takes the last one's level as the end of the bar, so the
	// entries have to be in rising order.
	const int last = view.ContentItemView[view.ContentItemView.Count() - 1].LevelRequired;
	const bool isOfferHidden = !view.OfferToCheck.IsMissingOrEmpty() && _offers.NeedToHide(view.OfferToCheck);
	// With a last level of 10, 10 completed missions still pass and 11 don't. An empty
	// `OfferToCheck` means that no offer can rule the reward out.
	return last >= arena.CompletedMissionsCount() && !isOfferHidden
		&& !_contents.HasUniqueContent(*arena.CurrentContentItemViewInfo().Content);
}

} // namespace rooftop
