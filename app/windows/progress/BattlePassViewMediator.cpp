/*
 * Fills the battle pass screen when it is shown and answers the taps on it. Cells are heard from
 * the moment they are added, and a tap on one goes through ObtainReward to the collector and back
 * into a fresh fill of the track. Window.CashCount holds cash that has not flown yet: OnShow hands
 * it to CollectCash, which sets it to zero. The first showing locks input for its animation, and
 * either the end of that animation or OnHide unlocks it.
 */
#include "app/windows/progress/BattlePassViewMediator.h"

#include "app/windows/OpenShop.h"
#include "app/windows/progress/BattlePassTrack.h"
#include "app/windows/progress/PremiumPass.h"
#include "app/windows/rewards/CashFlight.h"
#include "app/windows/rewards/RewardCollector.h"
#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "ui/core/InputLocker.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

BattlePassViewMediator::BattlePassViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IPauseService& pause, IUINavigator& navigator, IPopupProvider& popups, const IBattlePassProvider& battlePass,
	const BattlePassTrack& track, PremiumPass& premium, RewardCollector& rewards, CashFlight& cash,
	IInventoryDecorator& shownCash, InputLocker& input, IAnalytics& analytics, SignalBus& signals)
	: PausingWindowMediator("BattlePassViewMediator"_window, windows, tracking, pause), _navigator(navigator), _popups(popups),
	  _battlePass(battlePass), _track(track), _premium(premium), _rewards(rewards), _cash(cash), _shownCash(shownCash),
	  _input(input), _analytics(analytics), _signals(signals)
{
	_listeners.push_back(Window.CollectCash.Subscribe( // also from the screens that its rewards lead to
		[this](int amount, bool isAddVisible) { CollectCash(amount, isAddVisible); }));
	// The static type of the cell picks the overload of Hear. Subscribing here, before OnShow
	// fills the track, means that no cell added by that fill is missed.
	_listeners.push_back(Window.TopElements.Added.Subscribe([this](int, const auto& cell) { Hear(*cell); }));
	_listeners.push_back(Window.BottomElements.Added.Subscribe([this](int, const auto& cell) { Hear(*cell); }));
}

void BattlePassViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.Buy.Subscribe([this] { _premium.Buy(Window.IsPurchaseProcessing); }));
	WhileShown(_signals.Subscribe<BattlePassPremiumActivatedSignal>([this] { _track.Fill(Window); }));
	WhileShown(Window.ForceRefreshRewards.Subscribe([this] { _track.Fill(Window); }));
	// Comes before ShowForTheFirstTime, which reads how many top elements there are.
	_track.Fill(Window);
	_premium.Price().ShowIn(Window);
	BattlePass pass = _battlePass.Get();
	if (!pass.ProgressionScreenShown())
		ShowForTheFirstTime(pass);
	CollectCash(Window.CashCount, false); // of rewards that led him elsewhere
	_analytics.ProgressionScreenOpened("BattlePass");
}

void BattlePassViewMediator::OnHide()
{
	_input.Unlock();
	_cash.LeaveCounter();
}

void BattlePassViewMediator::ShowForTheFirstTime(BattlePass& pass)
{
	// Told before the animation and not in its callback, so the pass learns of it even when the
	// player leaves halfway.
	pass.ShowProgressionScreen();
	_input.LockFor([this] { Window.FirstShow.Execute(Window.TopElements.Count(), [this] { _input.Unlock(); }); });
}

void BattlePassViewMediator::Hear(Reward& cell)
{
	_listeners.push_back(cell.ObtainReward.Subscribe([this](const Reward& tapped) { ObtainReward(tapped); }));
	_listeners.push_back(cell.TapOnUnavailableForCollectSlotReaction.Subscribe([this](const Reward& tapped) {
		_analytics.ProgressionCardPressed(tapped.Level, tapped.SequenceId == BattlePassSequenceId::Premium);
	}));
}

void BattlePassViewMediator::Hear(BattlePassScreenBottomElementModel& cell)
{
	// The cast picks the overload for the base; without it this call would choose itself and never
	// end.
	Hear(static_cast<Reward&>(cell));
	_listeners.push_back(cell.TapWithoutPremiumReaction.Subscribe([this](const Reward& tapped) { OfferPremium(tapped); }));
}

void BattlePassViewMediator::ObtainReward(const Reward& cell)
{
	// The cell may be older than the state of the pass, so the rule is asked again at the tap.
	if (!_battlePass.Get().GetSequence(cell.SequenceId).CanCollectReward(cell.Level))
		return;
	Window.SequenceId = cell.SequenceId;
	if (_rewards.Collect(cell.SequenceId, cell.Level).Cash > 0)
		_shownCash.Reset(); // it doesn't fly from here
	_track.Fill(Window);
}

void BattlePassViewMediator::OfferPremium(const Reward& cell)
{
	// The flag says whether the card is premium. Hear(Reward&) works it out from SequenceId, while
	// here it is fixed.
	_analytics.ProgressionCardPressed(cell.Level, true);
	OpenShop(_popups, ShopCategoryName::SpecialOffer);
}

void BattlePassViewMediator::CollectCash(int amount, bool isAddVisible)
{
	// The amount is a copy, so clearing the count first does not lose it: with 300 waiting, OnShow
	// passes 300, the count becomes 0 and 300 fly.
	Window.CashCount = 0;
	_cash.FlyWithCounter(amount, isAddVisible);
}

} // namespace rooftop
