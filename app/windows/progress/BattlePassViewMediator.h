/*
 * Keeps what the battle pass screen needs between its events: references to the services that do
 * the work, and the subscriptions that lead its taps to the private methods. OnShow and OnHide
 * frame each showing, and the other methods run from them, from the constructor or from a
 * listener.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/progress/BattlePassScreenModel.h"

namespace rooftop {

class BattlePass;
class BattlePassTrack;
class CashFlight;
class IAnalytics;
class IBattlePassProvider;
class IInventoryDecorator;
class IPopupProvider;
class IUINavigator;
class PremiumPass;
class RewardCollector;
class SignalBus;
struct InputLocker;

// The battle pass: how far the player has come, and the rewards that he collects by a tap.
class BattlePassViewMediator final : public PausingWindowMediator<BattlePassScreenModel>
{
public:
	BattlePassViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IUINavigator& navigator, IPopupProvider& popups, const IBattlePassProvider& battlePass, const BattlePassTrack& track,
		PremiumPass& premium, RewardCollector& rewards, CashFlight& cash, IInventoryDecorator& shownCash, InputLocker& input,
		IAnalytics& analytics, SignalBus& signals);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	using Reward = BattlePassScreenElementBaseModel;

	void ShowForTheFirstTime(BattlePass& pass);
	void Hear(Reward& cell);
	// Adds the listener for a tap without premium to those of the base overload.
	void Hear(BattlePassScreenBottomElementModel& cell);

	// Does nothing when the pass does not let this level be collected now.
	void ObtainReward(const Reward& cell);
	void OfferPremium(const Reward& cell);
	void CollectCash(int amount, bool isAddVisible);

	// The references are not owned, so what they point to has to outlive the mediator.
	IUINavigator& _navigator;
	IPopupProvider& _popups;
	const IBattlePassProvider& _battlePass;
	const BattlePassTrack& _track;
	PremiumPass& _premium;
	RewardCollector& _rewards;
	CashFlight& _cash;
	IInventoryDecorator& _shownCash;
	InputLocker& _input;
	IAnalytics& _analytics;
	SignalBus& _signals;
	// The callbacks capture this. As the last member, the list is destroyed before the other
	// fields here that they use.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
