#include "app/windows/battle/CashIncomeViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "base/events/SignalBus.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/missions/IMissionInfo.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"

namespace rooftop {

CashIncomeViewMediator::CashIncomeViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	const IPlayerProvider& players, IInventoryService& inventory, CashFlight& cash, const ICampaignProgressProvider& campaign,
	const IArenaSetProvider& arenas, SignalBus& signals)
	: WindowMediator("", windows, tracking), _players(players), _inventory(inventory)
{
	_collect = Window.CollectReward.Subscribe([this] { CollectReward(); });
	_leave = Window.PlayCollectEffect.Subscribe(
		[this, &cash] { cash.Fly(Window.CashRewardAmount, Window.CashSpawnAnchor.Value()); });
	const auto showRewardOf = [this](const auto& won) { ShowIncome(CashIn(won.MissionInfo->GetReward(true))); };
	_wins = {
		signals.Subscribe<CampaignMissionCompleteEndSignal>(
			[this, &campaign] { ShowIncome(campaign.Get().GetLastRegularResourceReward<Cash>().Amount.Value()); }),
		signals.Subscribe<SideMissionCompletedSignal>(showRewardOf),
		signals.Subscribe<EncounterStatusChangedSignal>([showRewardOf](const EncounterStatusChangedSignal& encounter) {
			if (encounter.Status == EncounterStatus::Complete)
				showRewardOf(encounter);
		}),
		signals.Subscribe<CampCompletedSignal>(showRewardOf),
		signals.Subscribe<PortalMissionCompletedSignal>(
			[this](const PortalMissionCompletedSignal& portal) { ShowIncome(CashIn(portal.Reward)); }),
		signals.Subscribe<EventMissionLevelCompletedSignal>(
			[this](const EventMissionLevelCompletedSignal& event) { ShowIncome(CashIn(event.AppliedContent)); }),
		signals.Subscribe<ArenaMissionCompletedSignal>([this, &arenas](const ArenaMissionCompletedSignal& arena) {
			if (!arena.HasPostBattleScreen && !arenas.Get().IsProgressPopupShow())
				ShowIncome(CashIn(arenas.Get().CurrentRewards()));
		}),
	};
}

void CashIncomeViewMediator::AfterShow()
{
	WhileShown(_players.OnSpawnPlayer().Subscribe([this] { FollowHead(); }));
}

void CashIncomeViewMediator::CollectReward()
{
	_inventory.AddCash(Cash(Window.CashRewardAmount));
	ShowIncome(Window.CashRewardAmount);
}

void CashIncomeViewMediator::ShowIncome(int cash)
{
	if (cash == 0)
		return;
	Window.CashRewardAmount = cash;
	FollowHead();
	Window.VisualizeCashIncome.Execute(cash);
}

void CashIncomeViewMediator::FollowHead()
{
	if (const IUnit* player = _players.Player())
		Window.PlayerHeadPosition.Set(player->Skin().GetBone(HumanBone::Head));
}

} // namespace rooftop
