#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/cash/CashIncomeViewModel.h"

namespace rooftop {

class CashFlight;
class IInventoryService;
class IPlayerProvider;

// Whoever executes `CollectReward` pays the player `CashRewardAmount`, which shows over his head and flies to its counter.
class CashIncomeViewMediator final : public WindowMediator<CashIncomeViewModel>
{
public:
	CashIncomeViewMediator(IWindowModelsFactory& windows, const IPlayerProvider& players, IInventoryService& inventory,
		CashFlight& cash);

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
