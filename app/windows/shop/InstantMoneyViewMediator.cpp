/*
 * Offers cash for an ad at intervals counted in game time. `_nextRing` holds the moment of the
 * next offer; free play starts the wait for it, and its end stops the wait and hides the window.
 * When the moment comes, Ring fills and shows the window. A watched ad leads to Pay, which credits
 * the cash and hides it again.
 */
#include "app/windows/shop/InstantMoneyViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "base/ids/RewardedPlacementName.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/IAdsService.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/analytics/IAnalytics.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "metagame/config/ads/IInstantMoneyConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/wallet/IInventoryService.h"

namespace rooftop {

static double PlayedTime() { return FrameLoop::Current().Time().Time(); } // stands still in a pause

void InstantMoneyViewMediator::Initialize()
{
	if (!_configuration.IsEnabled())
		return;
	Window.AnchoredPositionX = _configuration.PixelPositionOffsetX();
	Window.AnchoredPositionY = _configuration.PixelPositionOffsetY();
	Window.Scale = _configuration.Scale();
	Window.ShowPaidWatchSprite = _configuration.ShowPaidWatchSprite();
	_listeners.push_back(_freePlay.IsFreePlay().Subscribe([this] { FollowFreePlay(); }));
	_listeners.push_back(Window.AnimationCompleted.Subscribe([this] {
		PutOff();
		FollowFreePlay();
	}));
	_listeners.push_back(_ads.OnRewardedCompleted.Subscribe([this] {
		// Without a time there is nothing to put off yet; the first free play will set one.
		if (_nextRing)
			PutOff(); // wherever the player watched it
	}));
	_listeners.push_back(Window.TryShowAds.Subscribe([this] { WatchAd(); }));
}

bool InstantMoneyViewMediator::CanShow() { return _configuration.IsEnabled(); }

void InstantMoneyViewMediator::PutOff() { _nextRing = PlayedTime() + _configuration.GetNextCooldownTime(); }

// What changes while a menu is open changes back when it closes, so it isn't followed.
void InstantMoneyViewMediator::FollowFreePlay()
{
	const bool isFreePlay = _freePlay.IsFreePlay().Value();
	// Only the first free play sets the time here. Later ones keep it, so leaving free play and
	// coming back doesn't start the cooldown anew.
	if (isFreePlay && !_nextRing)
		PutOff();
	if (FrameLoop::Current().Time().TimeScale() == 0)
		return;
	// The old wait goes first, or two of them could run side by side and ring twice.
	_waiting.Stop();
	if (isFreePlay)
		_waiting.Start(RingInTime());
	else
		Window.HideAnimation.Execute();
}

Flow<> InstantMoneyViewMediator::RingInTime()
{
	// Works out the rest anew after each wait, since a rewarded ad may have moved the time. Due at
	// 100 with 70 played, it waits 30; if the time has become 150 by then, it waits 50 more. A
	// time already past rings at once.
	for (double left = *_nextRing - PlayedTime(); left > 0; left = *_nextRing - PlayedTime())
		co_await Seconds(left);
	Ring();
}

void InstantMoneyViewMediator::Ring()
{
	// Pay reads the amount back from the window, so the player gets the sum he was shown.
	Window.CashReward = _configuration.CashReward();
	Window.CollectRewardTime = _configuration.CollectRewardTime();
	Window.ShowAnimation.Execute();
	_analytics.InstantMoneyStart();
}

void InstantMoneyViewMediator::WatchAd()
{
	// The pointer has an empty owner: it refers to the button without keeping it alive or deleting
	// it, as the button is part of the window.
	_adButton.Watch({std::shared_ptr<void>(), &Window.WatchAdButton}, RewardedPlacementName::InstantMoney,
		[this](const std::string&) { Pay(); });
}

// The player has the cash before it flies, so that it can't be lost.
void InstantMoneyViewMediator::Pay()
{
	const int amount = Window.CashReward;
	_inventory.AddCash(Cash(amount));
	const ResourceContent given(Make<Cash>(amount));
	_earnings.EarnedFromWatchingAd(&given, RewardedPlacementName::InstantMoney);
	_cash.Fly(amount, Window.WatchAdButton.ViewTransform.Value());
	Window.HideAnimation.Execute();
}

} // namespace rooftop
