/*
 * Pays out cash and shows it at the player's head. `CollectReward` does the paying, and
 * `PlayCollectEffect` starts the flight from the spawn anchor. Both are heard from construction
 * on, so the payment doesn't depend on the window being shown.
 */
#include "app/windows/battle/CashIncomeViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/wallet/IInventoryService.h"

namespace rooftop {

CashIncomeViewMediator::CashIncomeViewMediator(IWindowModelsFactory& windows, const IPlayerProvider& players,
	IInventoryService& inventory, CashFlight& cash)
	: WindowMediator(windows), _players(players), _inventory(inventory)
{
	_collect = Window.CollectReward.Subscribe([this] { CollectReward(); });
	_leave = Window.PlayCollectEffect.Subscribe(
		[this, &cash] { cash.Fly(Window.CashRewardAmount, Window.CashSpawnAnchor.Value()); });
}

void CashIncomeViewMediator::AfterShow()
{
	// A new spawn may bring another skin, so the head is looked up again each time.
	WhileShown(_players.OnSpawnPlayer().Subscribe([this] { FollowHead(); }));
}

void CashIncomeViewMediator::CollectReward()
{
	_inventory.AddCash(Cash(Window.CashRewardAmount));
	// Has to come before the effect, so that it starts from where the head is now.
	FollowHead();
	Window.VisualizeCashIncome.Execute(Window.CashRewardAmount);
}

void CashIncomeViewMediator::FollowHead()
{
	// Without a player the last head position stays.
	if (const IUnit* player = _players.Player())
		Window.PlayerHeadPosition.Set(player->Skin().GetBone(HumanBone::Head));
}

} // namespace rooftop
