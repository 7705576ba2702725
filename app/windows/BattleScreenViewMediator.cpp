/*
 * Drives the battle screen: it opens other windows for buttons and input actions, and keeps the
 * reward, progression, battle pass and arena parts of the view model up to date. Button and arena
 * listeners are set up once in the constructor, the others each time the screen is shown. Signals
 * and timer ticks don't carry the state of rewards; they make the Show methods read it anew from
 * the providers. OnShow has to fetch the subscription before the reward timers start.
 */
#include "app/windows/BattleScreenViewMediator.h"

#include "app/windows/HeroSquadViewMediator.h"
#include "app/windows/ProgressionGuide.h"
#include "base/events/SignalBus.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/info/IDistrictProgressionViewInfo.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/ShopPopupViewModel.h"

#include <algorithm>

namespace rooftop {

BattleScreenViewMediator::BattleScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IUINavigator& navigator, ProgressionGuide& progression, IWindowProvider& windowProvider,
	HeroSquadViewMediator& heroSquad, IPerformanceService& performance, SignalBus& signals,
	IVisualNotificationsService& badges, const IPremiumSubscriptionProvider& subscriptions,
	IPremiumSubscriptionService& subscriptionService,
	const IDistrictProgressionProvider& progressions, const IDailyRewardSequenceProvider& dailyRewards,
	const IBattlePassProvider& battlePass, const IArenaConfiguration& arenas, const IGameSettingsConfiguration& settings,
	const IGameFeaturesConfiguration& features, const IDistrictIdProvider& districts, const IAssetDatabase& assets,
	IInputManager& input)
	: WindowMediator("BattleScreenViewMediator", windows, tracking), _navigator(navigator), _progression(progression),
	  _windows(windowProvider), _heroSquad(heroSquad), _performance(performance), _signals(signals), _badges(badges),
	  _subscriptions(subscriptions), _subscriptionService(subscriptionService), _progressions(progressions),
	  _dailyRewards(dailyRewards), _battlePass(battlePass), _arenas(arenas), _settings(settings),
	  _features(features), _districts(districts), _assets(assets), _input(input)
{
	// These listeners are kept in _listeners and not tied to the showing of the screen, so they
	// must not be added again in OnShow.
	HearButtons();
	HearArena();
}

void BattleScreenViewMediator::HearButtons()
{
	// The inner function copies this and the method pointer, so it can outlive this local helper,
	// which is gone when HearButtons returns.
	auto open = [this](ActionCommand& command, void (BattleScreenViewMediator::*answer)()) {
		_listeners.push_back(command.Subscribe([this, answer] { (this->*answer)(); }));
	};
	open(Window.OpenSettings, &BattleScreenViewMediator::OpenSettings);
	open(Window.OpenSkills, &BattleScreenViewMediator::OpenSkills);
	open(Window.OpenCashShop, &BattleScreenViewMediator::OpenCashShop);
	open(Window.OpenProgression, &BattleScreenViewMediator::OpenProgression);
	open(Window.DailyRewardViewModel.Click, &BattleScreenViewMediator::OpenDailyRewards);
	_listeners.push_back(Window.OpenBattlePass.Subscribe([this] { _progression.ShowBattlePass(); }));
	_listeners.push_back(Window.SubscriptionRewardViewModel.Click.Subscribe(
		[this] { _navigator.Show<PremiumSubscriptionDailyRewardViewModel>(true); }));
	// The screen only asks to leave; it neither changes the scene nor checks YouCanLeave here.
	_listeners.push_back(Window.LeaveArena.Subscribe([this] { _signals.Tell(ArenaLeaveRequestedSignal{}); }));
}

// Also while the screen is hidden, so that it shows the right things at once.
void BattleScreenViewMediator::HearArena()
{
	_listeners.push_back(_signals.Subscribe<SceneLoadFinishedSignal>([this](const SceneLoadFinishedSignal& signal) {
		// The lookup gives an optional, and only whether it found an arena matters here. Any other
		// scene brings back the default look.
		const bool isArena = _arenas.IsArenaScene(SceneId(signal.SceneName)).has_value();
		Window.BattleScreenViewType.Set(isArena ? BattleScreenViewType::Arena : BattleScreenViewType::Default);
	}));
	// A new arena mission takes the way out away, until a completed one allows it again.
	_listeners.push_back(_signals.Subscribe<ArenaMissionStartedSignal>([this] { Window.YouCanLeave.SetAndTell(false); }));
	_listeners.push_back(_signals.Subscribe<ArenaMissionCompletedSignal>([this](const ArenaMissionCompletedSignal& signal) {
		// The required number itself is enough: if it is 3, leaving stays shut after 2 missions
		// and opens after the third.
		Window.YouCanLeave.SetAndTell(signal.CompletedMissionsCount >= _settings.LeaveButtonArenaLevelRequired());
	}));
}

void BattleScreenViewMediator::OnShow()
{
	// ShowSubscriptionReward reads through this without a check, so it has to be set before
	// anything starts the reward timers.
	_subscription = _subscriptions.Get();
	// This and the battle flag below are taken back in OnHide. Whatever is switched on here needs
	// its counterpart there.
	_heroSquad.Enable();
	_performance.SetIsBattleStarted(true);
	WhileShown(_input.States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { HandleInputEvent(action, state); }));
	WhileShown(_signals.Subscribe<ShowHitsDamageSignal>([this](const ShowHitsDamageSignal& signal) {
		HitsDamageViewModel& hits = Window.HitsDamageViewModel;
		hits.CanShow.Set(true);
		hits.MaxItemsCount.SetAndTell(signal.MaxItemsCount);
		hits.CurrentItemIndex.SetAndTell(signal.CurrentItemIndex);
		hits.DamageMultiplier.SetAndTell(signal.DamageMultiplier);
	}));
	HearRewards();

	// District changes are heard only from OnShow on, so the current district is asked for once to
	// catch up with what happened before.
	ShowDistrict(_districts.PlayerCurrentDistrictId());
	// The progression button and the battle pass button exclude each other, as the same feature
	// flag decides both in opposite ways. With the pass off, one district above level 0 is enough:
	// levels 0, 0 and 1 show the button, 0, 0 and 0 don't.
	Window.ProgressionButtonViewModel.IsEnabled.Set(!_features.Get().IsBattlePassEnabled
		&& std::ranges::any_of(_progressions.GetAllProgressions(),
			[](const DistrictProgression& progression) { return progression.LevelInfo().Level > 0; }));
	// Sets only the highlight. Whether the button is there at all is decided next, and needs the
	// feature as well as a level above 0.
	ShowBattlePass();
	Window.BattlePassButtonViewModel.IsEnabled.Set(
		_features.Get().IsBattlePassEnabled && _battlePass.Get().LevelInfo().Level > 0);
}

void BattleScreenViewMediator::HearRewards()
{
	WhileShown(_signals.Subscribe<HighlightProgressionButtonSignal>([this] { HighlightProgressionButton(); }));
	// Collecting a reward may have been the last one waiting, so the highlight is worked out again
	// and can also go out.
	WhileShown(_signals.Subscribe<DistrictProgressionRewardCollectedSignal>([this] { HighlightProgressionButton(); }));
	WhileShown(_signals.Subscribe<PlayerDistrictChangedSignal>(
		[this](const PlayerDistrictChangedSignal& signal) { ShowDistrict(signal.DistrictId); }));
	WhileShown(_signals.Subscribe<HighlightBattlePassButtonSignal>([this] {
		ShowBattlePass();
		// Unlike OnShow this doesn't ask for a level, so the signal brings the button out even at
		// level 0, as long as the feature is on.
		Window.BattlePassButtonViewModel.IsEnabled.Set(_features.Get().IsBattlePassEnabled);
	}));
	// ShowDailyReward stops the countdown while a reward is ready. Once that is collected, the
	// countdown to the next one has to be started again.
	WhileShown(_signals.Subscribe<DailyRewardCollectedSignal>([this] { StartRewardTimers(); }));
	// Each tick reads the whole state anew, so a button turns ready on the open screen when its
	// time has run out.
	WhileShown(Window.SubscriptionRewardViewModel.UpdateTimer.Subscribe([this] { ShowSubscriptionReward(); }));
	WhileShown(Window.DailyRewardViewModel.UpdateTimer.Subscribe([this] { ShowDailyReward(); }));
}

void BattleScreenViewMediator::AfterShow()
{
	StartRewardTimers(); // they only run on buttons that are seen
}

void BattleScreenViewMediator::OnHide()
{
	_heroSquad.Disable();
	_performance.SetIsBattleStarted(false);
}

void BattleScreenViewMediator::HandleInputEvent(std::string_view action, ButtonState state)
{
	// Only the press counts, or letting go of the same key would open the window a second time.
	if (state != ButtonState::Press)
		return;
	if (action == "OpenSettings")
		OpenSettings();
	else if (action == "OpenHeroes")
		OpenSkills();
	else if (action == "OpenShop")
		OpenCashShop();
}

void BattleScreenViewMediator::OpenSettings() { _navigator.Show<SettingsPopupViewModel>(true); }
void BattleScreenViewMediator::OpenSkills() { _navigator.Show<SkillsScreenViewModel>(); }
void BattleScreenViewMediator::OpenCashShop() { _windows.GetPopup<ShopPopupViewModel>(true)->TryShow.Execute(); }

// Opens the district last given to ShowDistrict, which is the one whose icon the button wears.
void BattleScreenViewMediator::OpenProgression() { _progression.ShowDistrict(_district, "BattleScreen"); }

void BattleScreenViewMediator::OpenDailyRewards()
{
	auto popup = _windows.GetPopup<DailyRewardsPopupViewModel>(true);
	// The chosen set and the reason are put into the popup before TryShow, so that they are there
	// when it opens.
	popup->SelectedDailyRewardSet.Set(DailyRewardSequenceId::Weekly);
	popup->OpeningReason = OpeningReasonType::Manual;
	popup->TryShow.Execute();
}

// Makes a district the current one and dresses the progression button for it.
// HighlightProgressionButton passes _district itself, so the parameter can be the very field that
// is assigned here.
void BattleScreenViewMediator::ShowDistrict(const DistrictId& districtId)
{
	// A missing id leaves the last district and its icons as they were.
	if (districtId.IsMissing())
		return; // he hasn't been anywhere yet
	_district = districtId;
	const DistrictProgression progression = _progressions.GetProgression(districtId);
	ProgressionButtonViewModel& button = Window.ProgressionButtonViewModel;
	button.IconImage.Set(_assets.GetSprite(progression.ViewInfo().ButtonIconSpriteId));
	button.GlowImage.Set(_assets.GetSprite(progression.ViewInfo().ButtonGlowSpriteId));
	button.IsHighlighted.Set(progression.CanCollectAnyRewards());
}

// Looks at the current district again for rewards, then shows the button without asking for a
// level. With the battle pass on it stays hidden even so.
void BattleScreenViewMediator::HighlightProgressionButton()
{
	ShowDistrict(_district);
	Window.ProgressionButtonViewModel.IsEnabled.Set(!_features.Get().IsBattlePassEnabled);
}

void BattleScreenViewMediator::ShowBattlePass()
{
	const BattlePass pass = _battlePass.Get();
	// Premium rewards count only once premium is activated. If the free sequence has nothing and
	// the premium one has a reward waiting, the button stays dark for a player without premium.
	Window.BattlePassButtonViewModel.IsHighlighted.Set(
		pass.GetSequence(BattlePassSequenceId::Free).CanCollectAnyRewards()
		|| (pass.IsPremiumActivated() && pass.GetSequence(BattlePassSequenceId::Premium).CanCollectAnyRewards()));
}

void BattleScreenViewMediator::StartRewardTimers()
{
	// Both Show methods come before the loop, because they set IsActive, by which the loop picks
	// the timers to start.
	ShowSubscriptionReward();
	ShowDailyReward();
	for (MainScreenRewardViewModel* button :
		std::initializer_list<MainScreenRewardViewModel*>{&Window.SubscriptionRewardViewModel, &Window.DailyRewardViewModel})
		if (button->IsActive.Value())
			button->StartTimer.Execute();
}

// Brings the subscription button up to date, at the start of the timers and again at each tick.
// The order matters: the timer is refreshed first, then readiness and the time left are read from
// it.
void BattleScreenViewMediator::ShowSubscriptionReward()
{
	MainScreenSubscriptionRewardViewModel& button = Window.SubscriptionRewardViewModel;
	const bool isEnabled = _features.Get().IsPremiumSubscriptionEnabled;
	// A timer that already runs is left alone while the feature is on, since this method is called
	// again at each tick.
	if (!isEnabled || !_subscription->DailyRewardTimer().IsStarted())
		_subscriptionService.RefreshDailyRewardTimer();
	button.IsActive.Set(isEnabled);
	// A button that is switched off keeps its old time and readiness, which nobody sees.
	if (!isEnabled)
		return;
	const bool isReady = _subscription->CanClaimDailyReward();
	if (isReady)
		_badges.SetAmount(VisualNotificationsList::SubscriptionDailyRewardUpdate, 1);
	button.TimeLeft.Set(_subscription->DailyRewardTimer().RemainingTime());
	button.IsReady.Set(isReady);
}

void BattleScreenViewMediator::ShowDailyReward()
{
	MainScreenDailyRewardViewModel& button = Window.DailyRewardViewModel;
	const DailyRewardSequence sequence = _dailyRewards.Get(DailyRewardSequenceId::Weekly);
	// The button goes away for good reason in two cases: the feature is off, or all rewards of the
	// weekly sequence are collected. Nothing below is touched then.
	button.IsActive.Set(_features.Get().IsWeeklyDailyRewardsEnabled && !sequence.IsAllRewardsCollected());
	if (!button.IsActive.Value())
		return;
	const bool isReady = sequence.HasRewardToCollect();
	button.IsReady.Set(isReady);
	// The badge follows the readiness both ways, so it goes from 1 back to 0 once the reward is
	// collected.
	_badges.SetAmount(VisualNotificationsList::WeeklyDailyRewardAvailable, isReady ? 1 : 0);
	// A ready reward has no time left to count, so the ticks stop here, and only a waiting one
	// gets its remaining time written.
	if (isReady)
		button.StopTimer.Execute();
	else
		button.TimeLeft.Set(sequence.DailyRewardTimer().RemainingTime());
}

} // namespace rooftop
