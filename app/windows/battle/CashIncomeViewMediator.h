#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/cash/CashIncomeViewModel.h"

namespace rooftop {

class CashFlight;
class IInventoryService;
class IPlayerProvider;

// Pays `CashRewardAmount` to whoever executes `CollectReward`: it shows over the player's head, and flies to the counter.
class CashIncomeViewMediator final : public WindowMediator<CashIncomeViewModel>
{
public:
	CashIncomeViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IPlayerProvider& players, IInventoryService& inventory, CashFlight& cash);

private:
	void AfterShow() override;
	void FollowHead();
	void CollectReward();

	const IPlayerProvider& _players;
	IInventoryService& _inventory;
	Subscription _collect;
	Subscription _leave;
};

} // namespace rooftop
