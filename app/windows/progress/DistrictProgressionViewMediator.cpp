#include "app/windows/progress/DistrictProgressionViewMediator.h"

#include "app/windows/progress/DistrictPanels.h"
#include "app/windows/progress/DistrictRewards.h"
#include "app/windows/rewards/CashFlight.h"
#include "app/windows/rewards/RewardCollector.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/RewardedAdProcessingUiWrapper.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnitStand.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/info/IDistrictInfo.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/info/IProgressionRewardInfo.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/core/InputLocker.h"
#include "ui/navigation/IUINavigator.h"

#include <algorithm>

namespace rooftop {

DistrictProgressionViewMediator::DistrictProgressionViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, IPauseService& pause, IUINavigator& navigator,
	const IDistrictProgressionProvider& progressions, IDistrictProgressionService& districts,
	const IGameFeaturesConfiguration& features, ITutorialService& tutorials, const IAssetDatabase& assets,
	DistrictRewards& track, IUnitStand& heroStand, RewardCollector& rewards, CashFlight& cash,
	RewardedAdProcessingUiWrapper& ads, InputLocker& input, IAnalytics& analytics)
	: PausingWindowMediator("DistrictProgressionViewMediator", windows, tracking, pause), _navigator(navigator),
	  _progressions(progressions), _districts(districts), _features(features), _tutorials(tutorials), _assets(assets),
	  _track(track), _heroStand(heroStand), _rewards(rewards), _cash(cash), _ads(ads), _input(input), _analytics(analytics)
{
	// These also come while the screen is hidden: before it opens, and from the screens that its rewards lead to.
	_listeners.push_back(Window.OpenedFrom.Subscribe([this](const std::string& openedFrom) {
		if (!openedFrom.empty())
			_analytics.ProgressionScreenOpened(Window.SelectedDistrictId.Value().View());
	}));
	_listeners.push_back(Window.CollectCash.Subscribe(
		[this](int amount, bool isAddVisible) { CollectCash(amount, isAddVisible); }));
	_listeners.push_back(Window.PlayUnlockDistrictAnimation.Subscribe(
		[this](const DistrictId& district) { PlayUnlockAnimation(district); }));

	_listeners.push_back(Window.HeaderButtonsViewModel.Items.Added.Subscribe(
		[this](int, const std::shared_ptr<Tab>& tab) { HearTab(*tab); }));
	_listeners.push_back(Window.RewardsViewModel.Items.Added.Subscribe([this](int, const std::shared_ptr<Cell>& cell) {
		_listeners.push_back(cell->TryGetReward.Subscribe([this](const Cell& tapped) { TryGetReward(tapped); }));
	}));
}

void DistrictProgressionViewMediator::HearTab(Tab& tab)
{
	_listeners.push_back(tab.Click.Subscribe([this](const DistrictId& district) { SwitchTo(district); }));
	_listeners.push_back(tab.UnlockInput.Subscribe([this] { _input.Unlock(); }));
	_listeners.push_back(tab.UnlockDistrictAnimationCompleted.Subscribe([this](const DistrictId& district) {
		if (district == DistrictId::Chinatown)
			_tutorials.AddEvent(TutorialEventId::StartChinatownProgressionTutorial);
	}));
}

void DistrictProgressionViewMediator::OnShow()
{
	PausingWindowMediator::OnShow();
	WhileShown(Window.Close.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.ForceRefreshRewards.Subscribe([this] { RefreshTabsAndRewards(); }));
	FindBigHeroes();
	const DistrictProgression progression = _progressions.GetProgression(Window.SelectedDistrictId.Value());
	if (!progression.ProgressionScreenShown() && _features.Get().IsNeedScrollOnProgressionFirstOpen)
		ShowForTheFirstTime();
	else
		Window.PlayOpenAnimation.Execute([this] {
			Window.ResetFade.Execute();
			ShowDistrict();
		});
	CollectCash(Window.CashCount, false);
}

void DistrictProgressionViewMediator::OnHide()
{
	PausingWindowMediator::OnHide();
	_unlocking.Stop();
	_blinking.Stop();
	_toBlink.clear();
	_input.Unlock();
	_cash.LeaveCounter();
	_heroStand.SetActive(false);
	_heroStand.SetCharacterVisibility(false);
	_heroStand.SetCharacterPosition(Vector3::Zero);
	_heroStand.SetCharacterScale(Vector3::One);
	_track.KillStands();
	Window.OpenRewardCharacterId.Set(CharacterId(""));
}

void DistrictProgressionViewMediator::FindBigHeroes()
{
	for (const DistrictProgression& progression : _progressions.GetAllProgressions())
		for (const IProgressionRewardInfo* reward : progression.HighlightedRewards())
		{
			const auto* hero = dynamic_cast<const CharacterContent*>(reward->MainRewardContent->Content.Get());
			if (hero && hero->CharacterId == CharacterId::Zuveruzo)
				Window.RewardsViewModel.ZuveruzoElementIndex = reward->Level;
			else if (hero && hero->CharacterId == CharacterId::Vurever)
				Window.RewardsViewModel.VureverElementIndex = reward->Level;
		}
}

void DistrictProgressionViewMediator::ShowForTheFirstTime()
{
	const DistrictId district = Window.SelectedDistrictId.Value();
	Refresh();
	_districts.ShowScreen(district);
	Window.PlayBackgroundAnimation.Execute();
	_input.LockFor([&] {
		Window.RewardsViewModel.FirstStart.Execute(static_cast<int>(_districts.GetAllRewards(district).size()), [this] {
			_input.Unlock();
			_tutorials.AddEvent(TutorialEventId::ShowBusinessProgressionRewardsTutorial);
		});
	});
}

void DistrictProgressionViewMediator::SwitchTo(const DistrictId& district)
{
	if (district == Window.SelectedDistrictId.Value())
		return;
	Window.SelectedDistrictId.Set(district);
	Window.PlayFadeInOutAnimation.Execute([this] { ShowDistrict(); });
	Window.OpenedFrom.SetAndTell("Fromself");
}

void DistrictProgressionViewMediator::ShowDistrict()
{
	Refresh();
	Window.RewardsViewModel.SnapToCurrentElement.Execute(
		FindRewardToShow(_progressions.GetProgression(Window.SelectedDistrictId.Value())));
	StartBlinking();
}

int DistrictProgressionViewMediator::FindRewardToShow(const DistrictProgression& progression) const
{
	const CharacterId hero = Window.OpenRewardCharacterId.Value();
	const std::vector<ProgressionReward> rewards = _districts.GetAllRewards(progression.DistrictId());
	if (hero.IsMissingOrEmpty())
		return std::min(progression.CurrentRewardLevel(), static_cast<int>(rewards.size()) - 2);
	const auto found = std::ranges::find_if(rewards, [&](const ProgressionReward& reward) {
		const auto* content = dynamic_cast<const CharacterContent*>(reward.RewardContent->Content.Get());
		return content && content->CharacterId == hero;
	});
	return found == rewards.end() ? 0 : found->Level;
}

void DistrictProgressionViewMediator::Refresh()
{
	const DistrictProgression progression = _progressions.GetProgression(Window.SelectedDistrictId.Value());
	Window.Background.Set(_assets.GetSprite(progression.ViewInfo().BgSpriteId));
	FillCounters(Window.CountersViewModel, progression, _assets);
	FillProgress(Window.ProgressViewModel, progression, _assets);
	Window.RewardsViewModel.ResetSettings.Execute();
	RefreshTabsAndRewards();
}

void DistrictProgressionViewMediator::RefreshTabsAndRewards()
{
	RefreshTabs();
	_track.Fill(Window.RewardsViewModel, _progressions.GetProgression(Window.SelectedDistrictId.Value()));
}

void DistrictProgressionViewMediator::RefreshTabs()
{
	auto& tabs = Window.HeaderButtonsViewModel.Items;
	for (int i = 0; const DistrictProgression& progression : _progressions.GetAllProgressions())
	{
		using enum DistrictProgressionHeaderButtonState;
		const IDistrictInfo& district = progression.DistrictInfo();
		if (i == tabs.Count())
		{
			auto added = std::make_shared<Tab>();
			added->DistrictId.Set(district.Id);
			added->Glow.Set(_assets.GetSprite(district.GlowIconId));
			added->Title.Set(district.LocalizedNameKey);
			tabs.Add(std::move(added));
		}
		Tab& tab = *tabs[i++];
		const bool isUnlocked = progression.IsUnlocked();
		const bool isShown = isUnlocked && district.Id == Window.SelectedDistrictId.Value();
		tab.State.Set(isShown ? Active : isUnlocked ? Enabled : Disabled);
		tab.IsRewardAvailable.Set(progression.CanCollectAnyRewards());
		tab.Icon.Set(_assets.GetSprite(isUnlocked ? district.ActiveIconId : district.DisableIconId));
		tab.SetScale.Execute(isShown);
		if (district.Id == DistrictId::Chinatown && isUnlocked
			&& !_tutorials.IsSequenceCompleted(TutorialSequenceId::ChinatownProgression))
			tab.StartBlinkAnimation.Execute();
	}
	Window.HeaderButtonsViewModel.MoveEmptyElementToEnd.Execute();
}

// The player may look at another district while the ad plays, or leave.
void DistrictProgressionViewMediator::TryGetReward(const Cell& cell)
{
	const DistrictId district = Window.SelectedDistrictId.Value();
	const int level = cell.RewardLevel.Value();
	if (!_progressions.GetProgression(district).IsRewardNeededWatchAd(level))
		return CollectReward(district, level, false);
	const auto& cells = Window.RewardsViewModel.Items;
	const std::shared_ptr<Cell> owner = *std::ranges::find(cells, &cell, &std::shared_ptr<Cell>::get);
	const std::shared_ptr<ProcessingButtonViewModel> button(owner, &owner->WatchAdButton);
	if (!button->IsProcessing.Value())
		_ads.Initialize(button, RewardedPlacementName::DistrictProgression,
			[this, district, level](const std::string&) { CollectReward(district, level, true); });
	button->Click.Execute();
}

void DistrictProgressionViewMediator::CollectReward(const DistrictId& district, int level, bool isAdWatched)
{
	if (!_progressions.GetProgression(district).CanCollectReward(level))
		return;
	const CollectedReward collected = _rewards.Collect(district, level, isAdWatched);
	Window.CashCount += collected.Cash;
	if (!collected.IsGiven && IsShown()) // else its popup refreshes the screen
		RefreshTabsAndRewards();
}

void DistrictProgressionViewMediator::CollectCash(int amount, bool isAddVisible)
{
	Window.CashCount = 0;
	_cash.FlyWithCounter(amount, isAddVisible, Window.StartMoneyTransform.Value());
}

void DistrictProgressionViewMediator::StartBlinking()
{
	while (!_toBlink.empty()) // those of the district before
		BlinkNext();
	_toBlink.assign(Window.RewardsViewModel.Items.begin(), Window.RewardsViewModel.Items.end());
	_blinking.Start(Blink());
}

Flow<> DistrictProgressionViewMediator::Blink()
{
	while (!_toBlink.empty())
	{
		co_await RealSeconds(0.05);
		BlinkNext();
	}
}

void DistrictProgressionViewMediator::BlinkNext()
{
	const std::shared_ptr<Cell> cell = _toBlink.front();
	_toBlink.pop_front();
	if (const Ref<SceneObject>& view = cell->ViewObject.Value(); view && view->IsActive())
		cell->PlayBlinkAnimation.Execute();
}

void DistrictProgressionViewMediator::PlayUnlockAnimation(const DistrictId& district)
{
	_input.Lock();
	_unlocking.Start(PlayWhenShown(district));
}

// Whoever asks for it opens the screen right behind. The tab gives the touches back.
Flow<> DistrictProgressionViewMediator::PlayWhenShown(DistrictId district)
{
	const auto& tabs = Window.HeaderButtonsViewModel.Items;
	co_await NextFrame();
	co_await Until([&] { return !tabs.IsEmpty() || !IsShown(); });
	const auto tab = std::ranges::find(tabs, district, [](const auto& tab) { return tab->DistrictId.Value(); });
	if (IsShown() && tab != tabs.end())
		(*tab)->PlayUnlockDistrictAnimation.Execute();
	else
		_input.Unlock();
}

} // namespace rooftop
