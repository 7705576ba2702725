#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"

namespace rooftop {

class BaseLootBoxObject;
class CashFlight;
class ICashFlowAnalyticSender;
class IDistrictIdProvider;
class IInputManager;
class IInventoryDecorator;
class ILootBoxService;
class IPlayerProvider;
class IUnit;
class RewardedAdProcessingUiWrapper;
struct IContent;
struct RewardedPlacementName;

// Opens the box that the hero has found, for most of them after an ad, and shows the cash from it.
class LootBoxPopupViewMediator final : public WindowMediator<LootBoxPopupViewModel>
{
public:
	LootBoxPopupViewMediator(IWindowModelsFactory& windows, ILootBoxService& boxes, const IPlayerProvider& players,
		IInputManager& input, RewardedAdProcessingUiWrapper& adButton, IInventoryDecorator& counted, CashFlight& cash,
		ICashFlowAnalyticSender& earnings, const IDistrictIdProvider& districts);

protected:
	void AfterShow() override;
	void OnHide() override;

private:
	// What the player has asked for. He may be elsewhere when he gets it.
	struct Request
	{
		Ref<BaseLootBoxObject> Box;
		LootBoxType Type;
		std::shared_ptr<const IContent> Reward;
	};

	void ShowButton(const Ref<BaseLootBoxObject>& box);
	void FollowHead();
	void GetBonusReward();
	void CollectLootBoxBonus(const Request& request);
	void CollectResource(LootBoxType type);

	ILootBoxService& _boxes;
	const IPlayerProvider& _players;
	IInputManager& _input;
	RewardedAdProcessingUiWrapper& _adButton;
	IInventoryDecorator& _counted;
	CashFlight& _cash;
	ICashFlowAnalyticSender& _earnings;
	const IDistrictIdProvider& _districts;
	std::shared_ptr<const IContent> _rewardContent; // of the box that was opened last
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
