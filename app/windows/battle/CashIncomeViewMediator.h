#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/cash/CashIncomeViewModel.h"

#include <array>

namespace rooftop {

class CashFlight;
class IArenaSetProvider;
class ICampaignProgressProvider;
class IInventoryService;
class IPlayerProvider;
class SignalBus;

// Cash shows over the player's head and flies to its counter: what missions have paid him, unless an arena has a window for it.
// Whoever executes `CollectReward` pays him `CashRewardAmount`.
class CashIncomeViewMediator final : public WindowMediator<CashIncomeViewModel>
{
public:
	CashIncomeViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IPlayerProvider& players, IInventoryService& inventory, CashFlight& cash, const ICampaignProgressProvider& campaign,
		const IArenaSetProvider& arenas, SignalBus& signals);

private:
	void AfterShow() override;
	void FollowHead();
	void CollectReward();
	void ShowIncome(int cash);

	const IPlayerProvider& _players;
	IInventoryService& _inventory;
	Subscription _collect;
	Subscription _leave;
	std::array<Subscription, 7> _wins;
};

} // namespace rooftop
