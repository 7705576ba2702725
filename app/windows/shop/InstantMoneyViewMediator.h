#pragma once

#include "app/windows/WindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/shop/InstantMoneyViewModel.h"

#include <optional>

namespace rooftop {

class CashFlight;
class IAdsService;
class IAnalytics;
class ICashFlowAnalyticSender;
class IFreePlayStatusProvider;
class IInstantMoneyConfiguration;
class IInventoryService;
class RewardedAdProcessingUiWrapper;

// An alarm clock that rings now and then while the player roams the city: cash for an ad.
class InstantMoneyViewMediator final : public WindowMediator<InstantMoneyViewModel>, public INeedInitialize
{
public:
	InstantMoneyViewMediator(IWindowModelsFactory& windows, const IFreePlayStatusProvider& freePlay,
		const IInstantMoneyConfiguration& configuration, const IAdsService& ads,
		RewardedAdProcessingUiWrapper& adButton, IInventoryService& inventory, ICashFlowAnalyticSender& earnings,
		CashFlight& cash, IAnalytics& analytics)
		: WindowMediator(windows), _freePlay(freePlay), _configuration(configuration), _ads(ads), _adButton(adButton),
		  _inventory(inventory), _earnings(earnings), _cash(cash), _analytics(analytics) {}

	void Initialize() override;

protected:
	bool CanShow() override;

private:
	void PutOff();
	void FollowFreePlay();
	Flow<> RingInTime();
	void Ring();
	void WatchAd();
	void Pay();

	const IFreePlayStatusProvider& _freePlay;
	const IInstantMoneyConfiguration& _configuration;
	const IAdsService& _ads;
	RewardedAdProcessingUiWrapper& _adButton;
	IInventoryService& _inventory;
	ICashFlowAnalyticSender& _earnings;
	CashFlight& _cash;
	IAnalytics& _analytics;
	std::optional<double> _nextRing; // in the game's time; none before the player roams for the first time
	std::vector<Subscription> _listeners;
	Flows _waiting;
};

} // namespace rooftop
