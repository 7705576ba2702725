/*
 * Runs the district screen around Window.SelectedDistrictId, which nearly every step reads anew.
 * Opening and switching tabs both end in ShowDistrict, which refills the page, moves to a reward
 * and starts the blinking; a first visit only refills and leaves the rest to FirstDistrictVisit. A
 * tap on a reward goes through TryGetReward, perhaps by way of an ad, to CollectReward, and its
 * cash waits in Window.CashCount until CollectCash. OnHide stops both coroutines and gives input
 * back.
 */
#include "app/windows/progress/DistrictProgressionViewMediator.h"

#include "app/windows/progress/DistrictPage.h"
#include "app/windows/progress/DistrictRewards.h"
#include "app/windows/progress/FirstDistrictVisit.h"
#include "app/windows/rewards/CashFlight.h"
#include "app/windows/rewards/RewardCollector.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "ui/core/InputLocker.h"
#include "ui/navigation/IUINavigator.h"

#include <algorithm>

namespace rooftop {

DistrictProgressionViewMediator::DistrictProgressionViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, IPauseService& pause, IUINavigator& navigator,
	const IDistrictProgressionProvider& progressions, DistrictPage& page, FirstDistrictVisit& firstVisit,
	DistrictRewards& track, RewardCollector& rewards, CashFlight& cash, RewardedAdProcessingUiWrapper& ads,
	InputLocker& input)
	: PausingWindowMediator("DistrictProgressionViewMediator"_window, windows, tracking, pause), _navigator(navigator),
	  _progressions(progressions), _page(page), _firstVisit(firstVisit), _track(track), _rewards(rewards), _cash(cash),
	  _ads(ads), _input(input)
{
	// These also come while the screen is hidden: before it opens, and from the screens that its rewards lead to.
	_listeners.push_back(Window.CollectCash.Subscribe(
		[this](int amount, bool isAddVisible) { CollectCash(amount, isAddVisible); }));
	_listeners.push_back(Window.PlayUnlockDistrictAnimation.Subscribe(
		[this](const DistrictId& district) { PlayUnlockAnimation(district); }));

	// Tabs and cells are reused from one refresh to the next, so hearing each once, when it is
	// added, is enough and does not double the listeners.
	_listeners.push_back(Window.HeaderButtonsViewModel.Items.Added.Subscribe(
		[this](int, const std::shared_ptr<DistrictProgressionHeaderButtonViewModel>& tab) {
			_listeners.push_back(tab->Click.Subscribe([this](const DistrictId& district) { SwitchTo(district); }));
		}));
	_listeners.push_back(Window.RewardsViewModel.Items.Added.Subscribe([this](int, const std::shared_ptr<Cell>& cell) {
		_listeners.push_back(cell->TryGetReward.Subscribe([this](const Cell& tapped) { TryGetReward(tapped); }));
	}));
}

void DistrictProgressionViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.ForceRefreshRewards.Subscribe([this] { RefreshTabsAndRewards(); }));
	const DistrictProgression progression = _progressions.GetProgression(Window.SelectedDistrictId.Value());
	if (_firstVisit.IsDue(progression))
	{
		// The window has to be filled before the first visit is shown on it. ShowDistrict is not
		// used here, so nothing snaps or blinks from this branch.
		Refresh();
		_firstVisit.Show(Window);
	}
	else
		Window.PlayOpenAnimation.Execute([this] {
			Window.ResetFade.Execute();
			ShowDistrict();
		});
	// Flies the cash that was added to the count while the screen was away.
	CollectCash(Window.CashCount, false);
}

void DistrictProgressionViewMediator::OnHide()
{
	// A stopped coroutine does not reach its own unlock, so input is unlocked below in any case.
	_unlocking.Stop();
	_blinking.Stop();
	// Otherwise StartBlinking would first play out the old cells at the next showing.
	_toBlink.clear();
	_input.Unlock();
	_cash.LeaveCounter();
	_track.KillStands();
	Window.OpenRewardCharacterId.Set(CharacterId(""));
}

void DistrictProgressionViewMediator::SwitchTo(const DistrictId& district)
{
	if (district == Window.SelectedDistrictId.Value())
		return;
	// Set first, because both the callback of the fade and the listener of OpenedFrom in
	// DistrictPage read it.
	Window.SelectedDistrictId.Set(district);
	Window.PlayFadeInOutAnimation.Execute([this] { ShowDistrict(); });
	Window.OpenedFrom.SetAndTell("Fromself");
}

void DistrictProgressionViewMediator::ShowDistrict()
{
	// The cells have to be those of the new district before the list snaps to one of them and they
	// are queued for blinking.
	Refresh();
	Window.RewardsViewModel.SnapToCurrentElement.Execute(
		_track.FindRewardToShow(_progressions.GetProgression(Window.SelectedDistrictId.Value()),
			Window.OpenRewardCharacterId.Value()));
	StartBlinking();
}

void DistrictProgressionViewMediator::Refresh()
{
	_page.Fill(_progressions.GetProgression(Window.SelectedDistrictId.Value()));
	Window.RewardsViewModel.ResetSettings.Execute();
	RefreshTabsAndRewards();
}

void DistrictProgressionViewMediator::RefreshTabsAndRewards()
{
	// Background, counters and progress are left alone here; Refresh is the one that fills them
	// too.
	_page.RefreshTabs();
	_track.Fill(Window.RewardsViewModel, _progressions.GetProgression(Window.SelectedDistrictId.Value()));
}

// The player may look at another district while the ad plays, or leave.
void DistrictProgressionViewMediator::TryGetReward(const Cell& cell)
{
	// Both values are copied into the callback, so the reward belongs to the district where the
	// tap was, even if another one is selected when the ad ends.
	const DistrictId district = Window.SelectedDistrictId.Value();
	const int level = cell.RewardLevel.Value();
	if (!_progressions.GetProgression(district).IsRewardNeededWatchAd(level))
		return CollectReward(district, level, false);
	const auto& cells = Window.RewardsViewModel.Items;
	// The listener gets a plain reference, so the shared pointer is looked up by address. This
	// counts on the cell being in Items, which holds because only cells added there are heard.
	const std::shared_ptr<Cell> owner = *std::ranges::find(cells, &cell, &std::shared_ptr<Cell>::get);
	// The button is a member of the cell, so the pointer that keeps the cell alive goes along with
	// its address.
	_ads.Watch({owner, &owner->WatchAdButton}, RewardedPlacementName::DistrictProgression,
		[this, district, level](const std::string&) { CollectReward(district, level, true); });
}

void DistrictProgressionViewMediator::CollectReward(const DistrictId& district, int level, bool isAdWatched)
{
	// Asked again because time may have passed with the ad, and the reward may have been collected
	// in between.
	if (!_progressions.GetProgression(district).CanCollectReward(level))
		return;
	const CollectedReward collected = _rewards.Collect(district, level, isAdWatched);
	// Adds up until CollectCash runs: rewards of 100 and 50 leave 150 waiting. A hidden screen is
	// not refreshed below, since OnShow fills it again.
	Window.CashCount += collected.Cash;
	if (!collected.IsGiven && IsShown()) // else its popup refreshes the screen
		RefreshTabsAndRewards();
}

void DistrictProgressionViewMediator::CollectCash(int amount, bool isAddVisible)
{
	// The amount was passed by value, so OnShow can hand over the count itself and still have it
	// cleared here.
	Window.CashCount = 0;
	_cash.FlyWithCounter(amount, isAddVisible, Window.StartMoneyTransform.Value());
}

void DistrictProgressionViewMediator::StartBlinking()
{
	// What is left over is not dropped but blinks at once, before the queue takes the cells of the
	// new district.
	while (!_toBlink.empty()) // those of the district before
		BlinkNext();
	_toBlink.assign(Window.RewardsViewModel.Items.begin(), Window.RewardsViewModel.Items.end());
	_blinking.Start(Blink());
}

Flow<> DistrictProgressionViewMediator::Blink()
{
	while (!_toBlink.empty())
	{
		// The wait comes before each cell, so ten cells blink one after another over about half a
		// second.
		co_await RealSeconds(0.05);
		BlinkNext();
	}
}

void DistrictProgressionViewMediator::BlinkNext()
{
	// The queue must not be empty here; both callers check it first.
	const std::shared_ptr<Cell> cell = _toBlink.front();
	_toBlink.pop_front();
	// A cell may have no view, or one that DistrictRewards::Fill switched off because the district
	// has fewer rewards. It leaves the queue without blinking.
	if (const Ref<SceneObject>& view = cell->ViewObject.Value(); view && view->IsActive())
		cell->PlayBlinkAnimation.Execute();
}

void DistrictProgressionViewMediator::PlayUnlockAnimation(const DistrictId& district)
{
	// Locked at once and not inside the coroutine, so no touch slips in during the frame that it
	// waits.
	_input.Lock();
	_unlocking.Start(PlayWhenShown(district));
}

// The caller opens the screen right after this. The tab switches touches on again.
Flow<> DistrictProgressionViewMediator::PlayWhenShown(DistrictId district)
{
	const auto& tabs = Window.HeaderButtonsViewModel.Items;
	// The screen is not open yet. Without this frame the condition below would see it as hidden
	// and end at once.
	co_await NextFrame();
	co_await Until([&] { return !tabs.IsEmpty() || !IsShown(); });
	const auto tab = std::ranges::find(tabs, district, [](const auto& tab) { return tab->DistrictId.Value(); });
	// Without a tab nobody would report the end of the animation, so the lock is released here
	// instead.
	if (IsShown() && tab != tabs.end())
		(*tab)->PlayUnlockDistrictAnimation.Execute();
	else
		_input.Unlock();
}

} // namespace rooftop
