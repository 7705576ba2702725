/*
 * Declares the mediator between BattleScreenViewModel and the services that the battle screen
 * needs. WindowMediator supplies the model and calls the three protected hooks; the private
 * methods are the steps behind them. All but three fields are references, so the mediator owns
 * none of those services and they must outlive it. Its own changing state is the subscription, the
 * district and the listeners.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "base/ids/DistrictId.h"
#include "ui/battle/BattleScreenViewModel.h"

#include <string_view>

namespace rooftop {

// Declarations are enough here, as these types appear only by reference or in a shared_ptr. A
// source file that calls them needs their headers.
class HeroSquadViewMediator;
class IArenaConfiguration;
class IAssetDatabase;
class IBattlePassProvider;
class IDailyRewardSequenceProvider;
class IDistrictIdProvider;
class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class IGameSettingsConfiguration;
class IInputManager;
class IPerformanceService;
class IPremiumSubscription;
class IPremiumSubscriptionProvider;
class IPremiumSubscriptionService;
class IUINavigator;
class IVisualNotificationsService;
class IWindowProvider;
class ProgressionGuide;
class SignalBus;
// An enum class declared without its values can still be passed by value, since its size is known.
enum class ButtonState;

// The screen of play: what its buttons open, and what they say of waiting rewards.
class BattleScreenViewMediator final : public WindowMediator<BattleScreenViewModel>
{
public:
	// The field _windows is bound to the type of windowProvider; the parameter called windows is
	// the factory of window models and has no field here.
	BattleScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IUINavigator& navigator, ProgressionGuide& progression, IWindowProvider& windowProvider,
		HeroSquadViewMediator& heroSquad, IPerformanceService& performance, SignalBus& signals,
		IVisualNotificationsService& badges, const IPremiumSubscriptionProvider& subscriptions,
		IPremiumSubscriptionService& subscriptionService,
		const IDistrictProgressionProvider& progressions, const IDailyRewardSequenceProvider& dailyRewards,
		const IBattlePassProvider& battlePass, const IArenaConfiguration& arenas,
		const IGameSettingsConfiguration& settings, const IGameFeaturesConfiguration& features,
		const IDistrictIdProvider& districts, const IAssetDatabase& assets, IInputManager& input);

protected:
	void OnShow() override;
	void OnHide() override;
	void AfterShow() override;

private:
	void HearButtons();
	void HearArena();
	void HearRewards();
	// The view does not own its text, so an action kept beyond the call must be copied.
	void HandleInputEvent(std::string_view action, ButtonState state);

	void OpenSettings();
	void OpenSkills();
	void OpenCashShop();
	void OpenProgression();
	void OpenDailyRewards();

	void ShowDistrict(const DistrictId& districtId);
	void HighlightProgressionButton();
	void ShowBattlePass();
	void StartRewardTimers();
	void ShowSubscriptionReward();
	void ShowDailyReward();

	IUINavigator& _navigator;
	ProgressionGuide& _progression;
	IWindowProvider& _windows;
	HeroSquadViewMediator& _heroSquad;
	IPerformanceService& _performance;
	SignalBus& _signals;
	IVisualNotificationsService& _badges;
	const IPremiumSubscriptionProvider& _subscriptions;
	IPremiumSubscriptionService& _subscriptionService;
	const IDistrictProgressionProvider& _progressions;
	const IDailyRewardSequenceProvider& _dailyRewards;
	const IBattlePassProvider& _battlePass;
	const IArenaConfiguration& _arenas;
	const IGameSettingsConfiguration& _settings;
	const IGameFeaturesConfiguration& _features;
	const IDistrictIdProvider& _districts;
	const IAssetDatabase& _assets;
	IInputManager& _input;
	std::shared_ptr<IPremiumSubscription> _subscription; // while the screen is shown
	DistrictId _district;                                // whose progression the button shows
	// Declared last and therefore destroyed first, while the other fields still exist.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
